import { Button } from '@/ui/buttons/Button';

/** Button that opens an example. */
export function Choice({ name, onPress }: { name: string; onPress: () => void }) {
  return (
    <Button type="default" size="large" fill onPress={onPress}>
      {name}
    </Button>
  );
}
