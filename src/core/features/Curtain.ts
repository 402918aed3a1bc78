/** What was added behind the curtain remembers this, and is found and heard once it is up. */
export interface Rise {
  isUp: boolean;
}

let rise: Rise | undefined;
let isBehind = false;

/**
 * Features that join a running game start piece by piece, while it goes on. Until the last of them is ready, what they
 * have added to the bus, the registries and the slots exists for their own start alone: the game would meet models that
 * do not exist yet, or have no data.
 */
export const Curtain = {
  /** Whether the code that runs belongs to such a start. */
  get isBehind(): boolean {
    return isBehind;
  },

  /** For a thing that is being added. An ordinary start gives nothing. */
  get rise(): Rise | undefined {
    return isBehind ? rise : undefined;
  },

  /** Takes each step of a start behind the curtain. Whatever happens in its pauses stays in front. */
  *behind(steps: Iterable<unknown>): Generator<void> {
    const start = steps[Symbol.iterator]();
    for (;;) {
      rise ??= { isUp: false };
      isBehind = true;
      try {
        if (start.next().done) return;
      } finally {
        isBehind = false;
      }
      yield;
    }
  },

  lift(): void {
    if (rise) rise.isUp = true;
    rise = undefined;
  },

  hides(added: Rise | undefined): boolean {
    return added !== undefined && !added.isUp && !isBehind;
  },
};
