/*
 * Draws a card with a sign and a value, such as ×3, in the colours of harm or gain.
 * ClimbStairsItem creates one for each encounter that is not a monster, and makes it vanish once
 * the role has taken it.
 */
import { CENTER, Component, group, image, type PartsOf, skin, Tween } from "@/engine";
import { colors, ONE_LINE, outlinedText } from "@/widgets/theme";
import { type Encounter, StairEvent } from "../rules";

const CARD = { width: 76, height: 48 } as const;
const TAKEN_MS = 200;

const SIGNS: Partial<Record<StairEvent, string>> = {
  [StairEvent.Subtract]: "－",
  [StairEvent.Divide]: "÷",
  [StairEvent.Add]: "＋",
  [StairEvent.Multiply]: "×",
};
/**
 * Decides both the picture and the colour of the text. Any event not listed here counts as a gain.
 */
const HARMS: readonly StairEvent[] = [StairEvent.Subtract, StairEvent.Divide];

const cardSkin = skin("StairCard", () => {
  const cardImg = image(CARD);
  const valueTxt = outlinedText({ ...ONE_LINE, ...CENTER, size: 22, maxWidth: CARD.width - 12 });
  return { root: group(CARD, cardImg, valueTxt), parts: { cardImg, valueTxt } };
});

/** A card that changes the power of whoever takes it. */
export class StairCard extends Component<PartsOf<typeof cardSkin>> {
  constructor({ event, value }: Encounter) {
    super(cardSkin);
    const { cardImg, valueTxt } = this.parts;
    const isHarm = HARMS.includes(event);
    cardImg.source = `climbstairs_json.cs_card_${isHarm ? "harm" : "gain"}_png`;
    valueTxt.set({ text: `${SIGNS[event] ?? ""}${value}`, textColor: isHarm ? colors.warning : colors.gain });
  }

  /**
   * Takes the same arguments as PowerFigure.vanish, so that the stair can call either. The card
   * only fades and stays a child until its stair disposes it.
   */
  vanish(x: number, y: number): void {
    Tween.get<StairCard>(this).to({ x, y: y - CARD.height, alpha: 0 }, TAKEN_MS);
  }
}
