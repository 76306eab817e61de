import { Button } from '@/ui/buttons/Button';

/** A row that shows one state of something that opens. */
export function Choice({ name, onPress }: { name: string; onPress: () => void }) {
  return (
    <Button type="default" size="large" fill onPress={onPress}>
      {name}
    </Button>
  );
}
