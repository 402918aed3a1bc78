/*
 * Shows a small speech bubble whose words depend on a fairy and a mood.
 */
import { Language } from "@/core/text/Language";
import { Component, type PartsOf, skin } from "@/engine";
import { caption, glassPanel, spacing } from "@/widgets/theme";

export const SpeechMood = { Sought: 0, Distant: 1, Friend: 2 } as const;
type SpeechMood = (typeof SpeechMood)[keyof typeof SpeechMood];

const WIDTH = 168;

const bubbleSkin = skin("FindFairyAvatarChatView", () => {
  const wordsLab = caption();
  return { root: glassPanel({ width: WIDTH, padding: [spacing.sm, spacing.md] }, wordsLab), parts: { wordsLab } };
});

/** What a fairy says, by how well she knows the player. */
export class FindFairyAvatarChatView extends Component<PartsOf<typeof bubbleSkin>> {
  constructor() {
    super(bubbleSkin);
    // The bubble takes no touches itself, as it has nothing to tap.
    this.touchEnabled = false;
  }

  preData(fairy: number, mood: SpeechMood): void {
    // Words of her own come first, then those shared by the mood: fairy 3 in mood 1 tries
    // ff_bubble_1_3, then ff_bubble_1.
    this.parts.wordsLab.text = Language.find(`ff_bubble_${mood}_${fairy}`) ?? Language.getString(`ff_bubble_${mood}`);
  }
}
