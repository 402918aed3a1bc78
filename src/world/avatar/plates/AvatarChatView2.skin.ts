import { column, FILL, group, image, skin, timeline, track } from "@/engine";
import { bodyText } from "@/widgets/theme";

const INK = 0x3a2a1a;
const READING_TIME = 4000;

export const avatarChatSkin = (width: number) =>
  skin("AvatarChatView2", () => {
    const desc = bodyText({ size: 16, textColor: INK });
    const bubble = group(
      { width },
      image({ source: "main_json.avatar_bubble_png", ...FILL }),
      column({ left: 0, right: 0, padding: 12 }, desc),
    );
    const show_mc = timeline(
      track(bubble, (tween) => tween.set({ alpha: 0 }).to({ alpha: 1 }, 200).wait(READING_TIME).to({ alpha: 0 }, 300)),
    );
    return { root: group(bubble), parts: { desc, show_mc } };
  });
