import { useEffect, useEffectEvent } from 'react';
import { DeviceEventEmitter } from 'react-native';

/** Events between screens, with their payloads. They only reach screens that are mounted at that time. */
type AppEvents = {
  /** The sender has confirmed or rejected a transfer, or has tried to. */
  SENT_TRANSFER_CHANGED: { id: string };
  /** A withdrawal has changed. */
  WITHDRAW_LIST_REFRESH_ITEM: { id: string };
  APPLY_ENTERPRISE_SELECTED: { id: string; name: string; exchangeRate: number | string };
  /** Without `status`, the application has to be reloaded. */
  updateComputeApplyRecord: { id: string; status?: number };
  /** A message has changed. */
  MESSAGE_REFRESH_EVENT: { id: string };
};

type EventName = keyof AppEvents;

export const sendEvent = <Name extends EventName>(name: Name, payload: AppEvents[Name]) =>
  DeviceEventEmitter.emit(name, payload);

/** Sends an event when the screen unmounts, with the payload of its first render. */
export const useRefreshSender = <Name extends EventName>(name: Name, payload: AppEvents[Name]) =>
  useEffect(
    () => () => sendEvent(name, payload),
    // eslint-disable-next-line react-hooks/exhaustive-deps -- a changed payload must not send the event
    [name],
  );

/** Subscribes to an event while the screen is mounted. */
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
