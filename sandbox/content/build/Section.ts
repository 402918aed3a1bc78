import { ContentError } from "./ContentError";
import type { PlannedContent, PlannedSource } from "./PlannedContent";

export interface Entry<T> {
  key: string;
  value: T;
  /** The module that defined it. */
  file: string;
}

/** Values by key, gathered from many modules. It remembers who defined each, and refuses a key given twice. */
export class Section<T> {
  private readonly byKey = new Map<string, Entry<T>>();

  constructor(private readonly label: string) {}

  static gather<T>(
    sources: readonly PlannedSource[],
    label: string,
    pick: (content: PlannedContent) => Record<string, T> | undefined,
  ): Section<T> {
    const section = new Section<T>(label);
    for (const { file, content } of sources) section.addAll(pick(content) ?? {}, file);
    return section;
  }

  add(key: string, value: T, file: string): void {
    const earlier = this.byKey.get(key);
    if (earlier) throw new ContentError(`${file}: ${this.label} "${key}" is already defined in ${earlier.file}`);
    this.byKey.set(key, { key, value, file });
  }

  addAll(values: Record<string, T>, file: string): void {
    for (const [key, value] of Object.entries(values)) this.add(key, value, file);
  }

  has(key: string): boolean {
    return this.byKey.has(key);
  }

  entries(): Entry<T>[] {
    return [...this.byKey.values()];
  }

  toRecord(only: (entry: Entry<T>) => boolean = () => true): Record<string, T> {
    return Object.fromEntries(
      this.entries()
        .filter(only)
        .map(({ key, value }) => [key, value]),
    );
  }
}

/** Every key that some module gives in a section whose members several modules may share. */
export function sharedKeys(
  sources: readonly PlannedSource[],
  pick: (content: PlannedContent) => object | undefined,
): string[] {
  return [...new Set(sources.flatMap(({ content }) => Object.keys(pick(content) ?? {})))];
}
