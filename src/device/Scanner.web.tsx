import decode from 'jsqr';
import { createElement, useEffect, useEffectEvent, useRef, useState } from 'react';
import { Text, View } from 'react-native';
import { startSettings } from './start-settings.web';
import type { ScannerProps } from './types/camera';

/** Interval between two attempts to read a code from the camera. */
const SCAN_INTERVAL_MS = 250;

/** Larger images are scaled down, which is faster and finds codes as well. In pixels. */
const MAX_SIDE = 1024;

const readCode = (source: CanvasImageSource, width: number, height: number) => {
  const scale = Math.min(1, MAX_SIDE / Math.max(width, height));
  const canvas = document.createElement('canvas');
  canvas.width = Math.round(width * scale);
  canvas.height = Math.round(height * scale);
  const context = canvas.getContext('2d');
  if (!context || !canvas.width || !canvas.height) return undefined;
  context.drawImage(source, 0, 0, canvas.width, canvas.height);
  const { data } = context.getImageData(0, 0, canvas.width, canvas.height);
  return decode(data, canvas.width, canvas.height)?.data;
};

/** Reads the QR code of an image file. */
const readPicture = async (file: Blob) => {
  const picture = await createImageBitmap(file);
  const code = readCode(picture, picture.width, picture.height);
  picture.close();
  return code;
};

/** `?simulate.torch=none` simulates a phone without a torch. */
export const hasTorch = () => startSettings.simulate.torch !== 'none';

const FIELD = {
  boxSizing: 'border-box',
  width: 260,
  padding: 12,
  border: 0,
  borderRadius: 8,
  font: '14px sans-serif',
  color: '#141826',
  background: '#fff',
} as const;

/**
 * Simulated scanner: reads a code from the webcam, from an image file or from a text field.
 * `?simulate.scan=TEXT` scans that text immediately.
 */
export function Scanner({ active, onCode, style }: ScannerProps) {
  const video = useRef<HTMLVideoElement>(null);
  const [hasVideo, setHasVideo] = useState(false);
  const [note, setNote] = useState('Show a QR code to the camera, or');
  const report = useEffectEvent(onCode);

  useEffect(() => {
    const { scan } = startSettings.simulate;
    if (active && scan) report(scan);
  }, [active]);

  useEffect(() => {
    const camera = navigator.mediaDevices as MediaDevices | undefined;
    if (!active || !camera) return undefined;
    let stream: MediaStream | undefined;
    let closed = false;
    const stop = () => stream?.getTracks().forEach(track => track.stop());
    camera.getUserMedia({ video: { facingMode: 'environment' } }).then(
      opened => {
        stream = opened;
        if (closed) return stop();
        if (video.current) video.current.srcObject = opened;
        setHasVideo(true);
      },
      () => setHasVideo(false),
    );
    const timer = setInterval(() => {
      const { current } = video;
      const code = current?.videoWidth
        ? readCode(current, current.videoWidth, current.videoHeight)
        : undefined;
      if (code) report(code);
    }, SCAN_INTERVAL_MS);
    return () => {
      closed = true;
      clearInterval(timer);
      stop();
    };
  }, [active]);

  const choose = async (file: File | undefined) => {
    const code = file && (await readPicture(file).catch(() => undefined));
    if (code) onCode(code);
    else setNote('There is no QR code in that picture. Try another, or');
  };

  return (
    <View
      style={[
        { alignItems: 'center', justifyContent: 'center', gap: 12, backgroundColor: '#2A3040' },
        style,
      ]}
    >
      {createElement('video', {
        ref: video,
        autoPlay: true,
        muted: true,
        playsInline: true,
        'aria-hidden': true,
        style: {
          position: 'absolute',
          width: '100%',
          height: '100%',
          objectFit: 'cover',
          opacity: hasVideo ? 1 : 0,
        },
      })}
      <Text style={{ color: '#E9E8EB' }}>{note}</Text>
      {createElement('input', {
        type: 'file',
        accept: 'image/*',
        'aria-label': 'Picture of a QR code',
        disabled: !active,
        style: FIELD,
        onChange: ({ target }: { target: HTMLInputElement }) => void choose(target.files?.[0]),
      })}
      {createElement('input', {
        type: 'text',
        'aria-label': 'QR code',
        placeholder: 'What does the code say?',
        style: FIELD,
        onKeyDown: ({ key, currentTarget }: { key: string; currentTarget: HTMLInputElement }) => {
          if (key === 'Enter' && active && currentTarget.value) onCode(currentTarget.value);
        },
      })}
    </View>
  );
}
