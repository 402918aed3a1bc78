const instances = new Map<new () => object, object>();
const underConstruction = new Set<new () => object>();

/** The one instance of a class, made on first use: `static get instance(): X { return singleton(X); }`. */
export function singleton<T extends object>(type: new () => T): T {
  const known = instances.get(type);
  if (known instanceof type) return known;
  if (underConstruction.has(type)) throw new Error(`${type.name} asks for its own instance while being constructed`);
  underConstruction.add(type);
  try {
    const instance = new type();
    instances.set(type, instance);
    return instance;
  } finally {
    underConstruction.delete(type);
  }
}

/** The instance if it has been made, so that putting a view away does not build it and fetch its art. */
export function existing<T extends object>(type: new () => T): T | undefined {
  const known = instances.get(type);
  return known instanceof type ? known : undefined;
}
