import { Language } from "@/core/text/Language";
import { escapeMarkup, type PartsOf, skin } from "@/engine";
import type { Portrait } from "@/social/people/PersonCard";
import { personHead } from "@/social/people/personHead";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import {
  bodyText,
  caption,
  highlightPlate,
  hint,
  ONE_LINE,
  rowPlate,
  smallDangerButton,
  spacing,
} from "@/widgets/theme";

export interface FightRecord {
  person: Portrait;
  /** Rich text, given the name in a form that is safe there. */
  words(name: string): string;
  /** How long ago it was. */
  age?: string;
  isGood: boolean;
  /** What the player can do about it: the text of the button, and what that does. */
  answer?: { key: string; run(): void };
  /** The text of what the player has done about it. */
  answered?: string;
}

const recordSkin = skin("FightRecordItem", () => {
  const head = personHead({ size: 52 });
  const infoTxt = bodyText({ flex: 1 });
  const timeTxt = caption();
  const answerBtn = smallDangerButton();
  const answeredTxt = hint(ONE_LINE);
  const root = rowPlate(
    { gap: spacing.sm, padding: [spacing.sm, spacing.sm] },
    head,
    infoTxt,
    timeTxt,
    answerBtn,
    answeredTxt,
  );
  return { root, parts: { head, infoTxt, timeTxt, answerBtn, answeredTxt }, states: { good: [highlightPlate(root)] } };
});

/** A fight of the past, and whom it was against. */
export class FightRecordItem extends BaseItemRenderer<FightRecord, PartsOf<typeof recordSkin>> {
  constructor() {
    super(recordSkin);
  }

  protected override initEvent(): void {
    this.onTap(this.parts.answerBtn, () => this.data?.answer?.run());
  }

  protected override dataChanged({ person, words, age = "", isGood, answer, answered }: FightRecord): void {
    const { head, infoTxt, timeTxt, answerBtn, answeredTxt } = this.parts;
    head.player = person;
    infoTxt.richText = words(escapeMarkup(person.name));
    timeTxt.set({ text: age, visible: age !== "" });
    answerBtn.set({ label: answer ? Language.getString(answer.key) : "", visible: answer !== undefined });
    answeredTxt.set({ text: answered ? Language.getString(answered) : "", visible: answered !== undefined });
    this.currentState = isGood ? "good" : "";
  }
}
