/** Replaces a text in a generated file. Fails if a new template no longer has it, or has it more than once. */
module.exports = (content, old, added) => {
  if (content.split(old).length !== 2)
    throw new Error(`The native project must contain "${old}" exactly once`);
  return content.replace(old, () => added);
};
