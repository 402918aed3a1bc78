import { FILL, group, image, type PartsOf, skin, timeline, track } from "@/engine";
import { caption, themeImage } from "../theme";

export const BUBBLE_FADE_MS = 300;

const TAIL = { width: 18, height: 11, overlap: 2 };

/** A speech bubble whose tail points down at a quarter of its width. */
export function bubbleSkin(name: string, width: number, height: number) {
  return skin(name, () => {
    const desc = caption({
      ...FILL,
      left: 8,
      right: 8,
      // Known before the first layout, as the height follows from it.
      width: width - 16,
      textAlign: "center",
      verticalAlign: "middle",
      lineSpacing: 2,
    });
    const contentGroup = group(
      FILL,
      group({ ...FILL, bottom: TAIL.height - TAIL.overlap }, themeImage("panel_gold", FILL), desc),
      image("kit_json.kit_bubble_tail_png", { left: (width - 2 * TAIL.width) / 4, bottom: 0 }),
    );
    const show_mc = timeline(track(contentGroup, (tween) => tween.set({ alpha: 0 }).to({ alpha: 1 }, BUBBLE_FADE_MS)));
    const show_mc2 = timeline(track(contentGroup, (tween) => tween.to({ alpha: 0 }, BUBBLE_FADE_MS)));
    return { root: group({ width, height }, contentGroup), parts: { contentGroup, desc, show_mc, show_mc2 } };
  });
}

export type BubbleParts = PartsOf<ReturnType<typeof bubbleSkin>>;
