/** Values that can be sent as JSON. */
export type AnalyticsProperties = Readonly<
  Record<string, string | number | boolean | null | string[] | undefined>
>;

export type AnalyticsClient = {
  /** Links all later events to the user. */
  identify(userId: string, person?: AnalyticsProperties): void;
  setPersonProperties(person: AnalyticsProperties): void;
  capture(event: string, properties?: AnalyticsProperties): void;
  /** Adds the properties to all later events. */
  register(properties: AnalyticsProperties): void;
  screen(name: string, properties?: AnalyticsProperties): void;
  /** Clears the user and the registered properties. */
  reset(): void;
  /** Sets the user's consent. Nothing is sent without it. */
  allow(allowed: boolean): void;
};

export type AnalyticsSettings = { key: string; host: string };
