import { Curtain, type Rise } from "./Curtain";
import { Registry } from "./Registry";

const slots = new Registry<string, true>("slots");

/**
 * One thing that lower code needs of a feature above it. The feature fills the slot in its `register`; until such a
 * feature exists, `get` gives nothing and the slot is listed as unresolved.
 */
export class Slot<Value> {
  private value: Value | undefined;
  private since: Rise | undefined;

  constructor(private readonly name: string) {
    slots.expect([name]);
  }

  fill(value: Value): void {
    slots.register(this.name, true);
    this.value = value;
    this.since = Curtain.rise;
  }

  get(): Value | undefined {
    return Curtain.hides(this.since) ? undefined : this.value;
  }
}
