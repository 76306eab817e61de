import decode from 'jsqr';
import { createElement, useEffect, useEffectEvent, useRef, useState } from 'react';
import { Text, View } from 'react-native';
import { startSettings } from './start-settings.web';
import type { ScannerProps } from './types';

/** Milliseconds between two looks through the camera. */
const LOOK_MS = 250;

/** Codes are found as well in a smaller picture, and sooner. */
const LARGEST_SIDE = 1024;

const readCode = (source: CanvasImageSource, width: number, height: number) => {
  const scale = Math.min(1, LARGEST_SIDE / Math.max(width, height));
  const canvas = document.createElement('canvas');
  canvas.width = Math.round(width * scale);
  canvas.height = Math.round(height * scale);
  const context = canvas.getContext('2d');
  if (!context || !canvas.width || !canvas.height) return undefined;
  context.drawImage(source, 0, 0, canvas.width, canvas.height);
  const { data } = context.getImageData(0, 0, canvas.width, canvas.height);
  return decode(data, canvas.width, canvas.height)?.data;
};

/** What a picture of a code says. */
const readPicture = async (file: Blob) => {
  const picture = await createImageBitmap(file);
  const code = readCode(picture, picture.width, picture.height);
  picture.close();
  return code;
};

/** `?simulate.torch=none` is a phone without one. */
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
 * The person at the browser holds a code before the camera, chooses a picture of one, or types what it says;
 * `?simulate.scan=TEXT` says it at once.
 */
export function Scanner({ active, onCode, style }: ScannerProps) {
  const video = useRef<HTMLVideoElement>(null);
  const [sees, setSees] = useState(false);
  const [note, setNote] = useState('Show a QR code to the camera, or');
  const tell = useEffectEvent(onCode);

  useEffect(() => {
    const { scan } = startSettings.simulate;
    if (active && scan) tell(scan);
  }, [active]);

  useEffect(() => {
    const camera = navigator.mediaDevices as MediaDevices | undefined;
    if (!active || !camera) return undefined;
    let stream: MediaStream | undefined;
    let left = false;
    const stop = () => stream?.getTracks().forEach(track => track.stop());
    camera.getUserMedia({ video: { facingMode: 'environment' } }).then(
      opened => {
        stream = opened;
        if (left) return stop();
        if (video.current) video.current.srcObject = opened;
        setSees(true);
      },
      () => setSees(false),
    );
    const timer = setInterval(() => {
      const { current } = video;
      const code = current?.videoWidth
        ? readCode(current, current.videoWidth, current.videoHeight)
        : undefined;
      if (code) tell(code);
    }, LOOK_MS);
    return () => {
      left = true;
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
          opacity: sees ? 1 : 0,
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
