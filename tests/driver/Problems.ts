/** The errors of one journey, from all its pages and its server. Any that it did not announce fails it. */
export class Problems {
  private readonly seen: string[] = [];
  private readonly expected: RegExp[] = [];

  add(problem: string): void {
    this.seen.push(problem);
  }

  expect(pattern: RegExp): void {
    this.expected.push(pattern);
  }

  unexpected(): string[] {
    return this.seen.filter((problem) => !this.expected.some((pattern) => pattern.test(problem)));
  }

  /** The errors that came unannounced, and the announced ones that never came. */
  verdict(): string[] {
    const absent = this.expected.filter((pattern) => !this.seen.some((problem) => pattern.test(problem)));
    return [...new Set(this.unexpected()), ...absent.map((pattern) => `No error matched ${pattern}`)];
  }
}
