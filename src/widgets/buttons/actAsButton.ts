import { App } from "@/core/App";
import { SoundIds } from "@/core/sound/SoundIds";
import type { DisplayObject } from "@/engine";

const RELEASES = ["touchEnd", "touchCancel", "releaseOutside"] as const;
/** The view's own listener may close its screen. */
const BEFORE_LISTENERS = { priority: 1 };

interface Options {
  /** The part that takes the touch, if not the whole. */
  touched?: DisplayObject;
  zoom?: number;
  sound?: string;
}

/** Lets something that can be tapped, but is no `Button`, give way under the finger and click as those do. */
export function actAsButton(
  view: DisplayObject,
  { touched = view, zoom = 0.96, sound = SoundIds.click_2 }: Options = {},
): void {
  touched.on("touchBegin", () => view.set({ zoom }));
  for (const release of RELEASES) touched.on(release, () => view.set({ zoom: 1 }));
  touched.on("tap", () => App.sound.playEff(sound), undefined, BEFORE_LISTENERS);
}
