import type { ViewSource } from "./screenTypes";

/** A view's class, whose code may still have to be fetched. */
export class LazyClass<Class> {
  /** Nothing until `load` has succeeded. */
  current: Class | undefined;
  /** How often its code could not be had. */
  failures = 0;

  constructor(
    readonly id: string,
    private readonly source: ViewSource<string, Class>,
  ) {
    if (typeof source !== "function") this.current = source[id];
  }

  async load(): Promise<Class> {
    try {
      if (typeof this.source === "function") this.current ??= (await this.source())[this.id];
    } catch (error) {
      this.failures++;
      throw error;
    }
    if (!this.current) throw new Error(`The module of "${this.id}" exports no class of that name`);
    return this.current;
  }
}
