/**
 * These are undefined: otherwise React would take the stub for another kind of component, and `await` would never end.
 */
const missing: (string | symbol)[] = [
  "then",
  "__esModule",
  "$$typeof",
  "displayName",
  "defaultProps",
  "contextType",
];

/** Stands in for any native module: every property and call returns the stub again. As a component it renders its children. */
export const stub: object = new Proxy(class {}, {
  get(target, name) {
    if (name === Symbol.toPrimitive) return () => 0;
    if (name === Symbol.iterator) return function* () {};
    if (name === "prototype") return target.prototype;
    return missing.includes(name) ? undefined : stub;
  },
  set: () => true,
  apply(_, __, [props]) {
    const children = props && typeof props === "object" ? props.children : undefined;
    if (children === undefined) return stub;
    return typeof children === "function" ? null : children;
  },
  construct: () => stub,
  getPrototypeOf: () => stub,
});
