/** The line of a content module that a recipe was called from. */
const CALLER = /sandbox\/content\/(?!art\/)[^:]+:\d+/;

/** Drawings that ask for something unknown. */
export const pictureFaults = {
  /** A game that runs already goes on with stand-ins. Anywhere else, a fault ends the build. */
  areTolerated: false,
  count: 0,
  place: "A picture",

  /** Draws something that faults are reported of. */
  within<T>(place: string, draw: () => T): T {
    this.place = place;
    return draw();
  },

  report(problem: string): void {
    const error = new Error(problem);
    if (!this.areTolerated) throw error;
    this.count++;
    console.error(`${error.stack?.match(CALLER)?.[0] ?? this.place}: ${problem}`);
  },
};
