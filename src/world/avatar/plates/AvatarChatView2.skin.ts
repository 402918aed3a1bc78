import { column, FILL, group, image, skin, timeline, track } from "@/engine";
import { bodyText } from "@/widgets/theme";

const INK = 0x3a2a1a;
const READING_TIME = 4000;
const PADDING = 12;
const TAIL = { width: 20, height: 12, inset: 16 } as const;

/** On which side of the bubble the speaker is; `above` it, he is also to the left. */
export type SpeakerSide = "left" | "right" | "above";

/** Where the tail leaves the bubble. It is drawn pointing down and to the left. */
const TAIL_PLACES = {
  left: { left: TAIL.inset, bottom: 2 },
  right: { right: TAIL.inset, bottom: 2, scaleX: -1 },
  above: { left: TAIL.inset, top: 2, scaleY: -1 },
} as const;

/** As wide as its words, up to `width`. */
export const avatarChatSkin = (width: number, speaker: SpeakerSide) =>
  skin("AvatarChatView2", () => {
    const desc = bodyText({ size: 16, textColor: INK, maxWidth: width - 2 * PADDING });
    const tail = group(
      { ...TAIL_PLACES[speaker], width: 0, height: 0 },
      image({ source: "main_json.avatar_bubble_tail_png", width: TAIL.width, height: TAIL.height }),
    );
    const bubble = group(
      image({ source: "main_json.avatar_bubble_png", ...FILL }),
      tail,
      column({ padding: PADDING }, desc),
    );
    const show_mc = timeline(
      track(bubble, (tween) => tween.set({ alpha: 0 }).to({ alpha: 1 }, 200).wait(READING_TIME).to({ alpha: 0 }, 300)),
    );
    return { root: group(bubble), parts: { desc, show_mc } };
  });
