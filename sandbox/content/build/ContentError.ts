/** A fault in the content rather than in the build: it is reported with its place and without a stack. */
export class ContentError extends Error {
  constructor(...problems: string[]) {
    super(problems.join("\n"));
  }

  /** Something that went wrong while a recipe ran. */
  static at(place: string, cause: unknown): ContentError {
    return new ContentError(`${place}: ${cause instanceof Error ? cause.message : cause}`);
  }
}
