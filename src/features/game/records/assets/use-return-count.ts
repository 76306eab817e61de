import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';

/** Counts how often the user has returned to this screen from another one. */
export const useReturnCount = () => {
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
