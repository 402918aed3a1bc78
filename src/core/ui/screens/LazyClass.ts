import type { ViewSource } from "./screenTypes";

/** A view's class, whose code may still have to be fetched. */
export class LazyClass<Class> {
  /** Nothing until `load` has succeeded. */
  current: Class | undefined;

  constructor(
    readonly id: string,
    private readonly source: ViewSource<string, Class>,
  ) {
    if (typeof source !== "function") this.current = source[id];
  }

  async load(): Promise<Class> {
    if (typeof this.source === "function") this.current ??= (await this.source())[this.id];
    if (!this.current) throw new Error(`The module of "${this.id}" exports no class of that name`);
    return this.current;
  }
}
