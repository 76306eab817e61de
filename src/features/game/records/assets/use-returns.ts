import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';

/** How often the user has come back to the screen from others above it. */
export const useReturns = () => {
  const navigation = useNavigation();
  const [returns, setReturns] = useState(0);
  useEffect(() => {
    let wasLeft = false;
    const stops = [
      navigation.addListener('blur', () => {
        wasLeft = true;
      }),
      navigation.addListener('focus', () => {
        if (wasLeft) setReturns(count => count + 1);
        wasLeft = false;
      }),
    ];
    return () => stops.forEach(stop => stop());
  }, [navigation]);
  return returns;
};
