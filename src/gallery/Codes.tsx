import { useState } from 'react';
import { Button } from '@/ui/buttons/Button';
import { CodeBoxes } from '@/ui/inputs/CodeBoxes';
import { ShakingText } from '@/ui/inputs/ShakingText';

export function Codes() {
  const [refusals, setRefusals] = useState(1);
  return (
    <>
      <CodeBoxes code="" />
      <CodeBoxes code="4829" />
      <CodeBoxes code="482913" secret size={40} />
      <ShakingText text={`流转密码错误，还可尝试 ${refusals} 次`} />
      <Button onPress={() => setRefusals(refusals + 1)}>Refuse again</Button>
    </>
  );
}
