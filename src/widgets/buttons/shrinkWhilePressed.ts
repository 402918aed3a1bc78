import type { DisplayObject } from "@/engine";

const RELEASES = ["touchEnd", "touchCancel", "releaseOutside"] as const;

interface Options {
  /** The part that takes the touch, if not the whole. */
  touched?: DisplayObject;
  zoom?: number;
}

/** Lets something that can be tapped, but is no `Button`, give way under the finger as those do. */
export function shrinkWhilePressed(view: DisplayObject, { touched = view, zoom = 0.96 }: Options = {}): void {
  touched.on("touchBegin", () => view.set({ zoom }));
  for (const release of RELEASES) touched.on(release, () => view.set({ zoom: 1 }));
}
