/** A method together with its receiver, which its owner can disarm. */
export class Handler<Args extends unknown[] = []> {
  private constructor(
    private thisObject: unknown,
    private method: ((...args: Args) => void) | undefined,
  ) {}

  static create<Args extends unknown[]>(thisObject: unknown, method: (...args: Args) => void): Handler<Args> {
    return new Handler(thisObject, method);
  }

  execute(...args: Args): void {
    this.method?.apply(this.thisObject, args);
  }

  dispose(): void {
    this.thisObject = undefined;
    this.method = undefined;
  }
}
