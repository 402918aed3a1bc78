/*
 * Shows a face with a caption and, beside it, a panel for a few words about a card. The owner
 * passes the content with `preData` and then starts the fade with `showTween`.
 */
import { Component, column, type PartsOf, row, skin, timeline, track } from "@/engine";
import { iconView } from "@/widgets/items/BaseIconView";
import { bodyText, glassPanel, outlinedText, spacing } from "@/widgets/theme";

export interface EmojiData {
  emojiSrc: string;
  /** What it says, as rich text. */
  popDesc?: string;
}

const emojiSkin = skin("GoodsEmojiView", () => {
  const emojiImg = iconView({ width: 56, height: 56 });
  const descLab = bodyText({ maxWidth: 380 });
  const popGroup = glassPanel(descLab);
  const face = column({ gap: 2, align: "center" }, emojiImg, outlinedText("emoji_1", { wordWrap: false }));
  const root = row({ gap: spacing.sm }, face, popGroup);
  // Waits 300 ms and fades for 250, so it stands after 550 ms.
  const show_mc = timeline(track(root, (tween) => tween.set({ alpha: 0 }).wait(300).to({ alpha: 1 }, 250)));
  return { root, parts: { emojiImg, popGroup, descLab, show_mc } };
});

/** The face that cheers a new card, and tells if something is special about it. */
export class GoodsEmojiView extends Component<PartsOf<typeof emojiSkin>> {
  constructor() {
    super(emojiSkin);
  }

  preData({ emojiSrc, popDesc = "" }: EmojiData): void {
    this.parts.emojiImg.source = emojiSrc;
    // Without words the panel is hidden and the face stays alone; an omitted `popDesc` counts as
    // empty.
    this.parts.popGroup.visible = popDesc !== "";
    this.parts.descLab.richText = popDesc;
  }

  showTween(): void {
    this.parts.show_mc.play();
  }
}
