import { useState } from 'react';
import { Button } from '@/ui/buttons/Button';
import { CodeBoxes } from '@/ui/inputs/CodeBoxes';
import { ResendRow } from '@/ui/inputs/ResendRow';
import { ShakingText } from '@/ui/inputs/ShakingText';
import { VerifyCodeField } from '@/ui/inputs/VerifyCodeField';
import { ThemeAppText } from '@/ui/theme/components';

function Entry({ start, cellCount }: { start: string; cellCount?: number }) {
  const [code, setCode] = useState(start);
  const [complete, setComplete] = useState('');
  return (
    <>
      <VerifyCodeField
        accessibilityLabel={`Code of ${cellCount ?? 6}`}
        code={code}
        setCode={setCode}
        onComplete={setComplete}
        cellCount={cellCount}
        gap={12}
      />
      {complete ? <ThemeAppText>{`Complete: ${complete}`}</ThemeAppText> : null}
    </>
  );
}

export function Codes() {
  const [attempts, setAttempts] = useState(1);
  return (
    <>
      <Entry start="" />
      <Entry start="48" cellCount={4} />
      {[0, 42].map(countdown => (
        <ResendRow
          key={countdown}
          question="Didn't receive code?"
          tips={['1. Verify phone number is correct', '2. Check if SMS is blocked']}
          resend={countdown ? `Resend in ${countdown}s` : 'Resend'}
          isWaiting={countdown > 0}
          onResend={() => setAttempts(attempts + 1)}
        />
      ))}
      <CodeBoxes code="" />
      <CodeBoxes code="4829" />
      <CodeBoxes code="482913" secret size={40} />
      <ShakingText text={`流转密码错误，还可尝试 ${attempts} 次`} />
      <Button onPress={() => setAttempts(attempts + 1)}>Show another error</Button>
    </>
  );
}
