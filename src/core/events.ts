import { useEffect, useEffectEvent } from 'react';
import { DeviceEventEmitter } from 'react-native';

/**
 * What screens tell each other when neither can reach the other. Only those who listen at that moment
 * hear it.
 */
type AppEvents = {
  /** One withdrawal has changed. */
  WITHDRAW_LIST_REFRESH_ITEM: { id: string };
  APPLY_ENTERPRISE_SELECTED: { id: string; name: string; exchangeRate: number | string };
  updateComputeApplyRecord: { id: string; status: number };
  /** One message has changed. */
  MESSAGE_REFRESH_EVENT: { id: string };
};

type EventName = keyof AppEvents;

export const sendEvent = <Name extends EventName>(name: Name, payload: AppEvents[Name]) =>
  DeviceEventEmitter.emit(name, payload);

/** Sends the event when the screen closes, with the payload that it was opened with. */
export const useRefreshSender = <Name extends EventName>(name: Name, payload: AppEvents[Name]) =>
  useEffect(
    () => () => sendEvent(name, payload),
    // eslint-disable-next-line react-hooks/exhaustive-deps -- a new payload sends nothing
    [name],
  );

/** Hears the event as long as the screen is open. */
export const useRefreshReceiver = <Name extends EventName>(
  name: Name,
  handler: (payload: AppEvents[Name]) => void,
) => {
  const receive = useEffectEvent(handler);
  useEffect(() => {
    const subscription = DeviceEventEmitter.addListener(name, payload => receive(payload));
    return () => subscription.remove();
  }, [name]);
};
