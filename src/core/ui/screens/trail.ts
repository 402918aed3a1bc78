/** An open screen as the player leaves it for another. */
export interface Place {
  readonly id: string;
  readonly frameId: string;
  readonly params: readonly unknown[];
}

/** The screens by which the player came to the open one, oldest first. Each is there once, so that no way runs in circles. */
export type Trail = readonly Place[];

/** The way back from a frame that is reached by these places, and may be one of them. */
export function trailTo(frameId: string, places: Trail): Trail {
  const visited = places.findIndex((place) => place.frameId === frameId);
  return visited < 0 ? places : places.slice(0, visited);
}
