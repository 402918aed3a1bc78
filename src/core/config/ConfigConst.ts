/**
 * Configuration name to the type of its parsed value. Declare a name next to its parser, in the module that reads it:
 *
 * ```ts
 * declare module "@/core/config/ConfigConst" { interface ConfigValues { REVIVE_TIME: number[] } }
 * ConfigManager.instance.define("REVIVE_TIME", asNumbers);
 * ```
 */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging
export interface ConfigValues {}

export type ConfigName = keyof ConfigValues;

const flags = {
  /** Drops a raw value once it is parsed. It stays off while any value is read both raw and parsed. */
  DELETE_CONFIG: false,
  IS_MOBILE: true,
};

/** The flags above, and the configuration names: a name's text is the name itself. */
export const ConfigConst = new Proxy(flags as typeof flags & { readonly [Name in ConfigName]: Name }, {
  get: (target, name) => Reflect.get(target, name) ?? name,
});
