/** Creates an element with properties and content. */
export const element = <Name extends keyof HTMLElementTagNameMap>(
  name: Name,
  properties: Partial<HTMLElementTagNameMap[Name]>,
  ...content: (Node | string)[]
): HTMLElementTagNameMap[Name] => {
  const created = document.createElement(name);
  Object.assign(created, properties);
  created.append(...content);
  return created;
};
