import { Registry } from "./Registry";

/**
 * An object whose functions are added by the features that own them. Code that is built after a feature calls its
 * function as a typed member of `members`; code that is built before it asks `byName`.
 */
export class OpenObject<Base extends object, Added extends object> {
  readonly members: Base & Readonly<Added>;
  private readonly added: Registry<string, unknown>;

  constructor(name: string, base: Base) {
    this.added = new Registry(name);
    // Every feature has added its members before any of them is called.
    this.members = base as Base & Added;
  }

  add(members: Partial<Added>): void {
    for (const [name, member] of Object.entries(members)) this.added.register(name, member);
    Object.assign(this.members, members);
  }

  /** Nothing while no feature has added that function; the name is then listed as unresolved. */
  byName(name: string): ((...args: unknown[]) => unknown) | undefined {
    const member = this.added.get(name);
    return typeof member === "function" ? (...args) => Reflect.apply(member, this.members, args) : undefined;
  }
}
