import { escapeMarkup, type PartsOf, skin } from "@/engine";
import type { Portrait } from "@/social/people/PersonCard";
import { personHead } from "@/social/people/personHead";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { bodyText, caption, highlightPlate, rowPlate, smallDangerButton, spacing } from "@/widgets/theme";

export interface FightRecord {
  person: Portrait;
  /** Rich text, given the name in a form that is safe there. */
  words(name: string): string;
  /** How long ago it was. */
  age?: string;
  isGood: boolean;
  /** The way to get even, where there is one. */
  avenge?(): void;
}

const recordSkin = skin("FightRecordItem", () => {
  const head = personHead({ size: 52 });
  const infoTxt = bodyText({ flex: 1 });
  const timeTxt = caption();
  const avengeBtn = smallDangerButton("revenge");
  const root = rowPlate({ gap: spacing.sm, padding: [spacing.sm, spacing.sm] }, head, infoTxt, timeTxt, avengeBtn);
  return { root, parts: { head, infoTxt, timeTxt, avengeBtn }, states: { good: [highlightPlate(root)] } };
});

/** A fight of the past, and whom it was against. */
export class FightRecordItem extends BaseItemRenderer<FightRecord, PartsOf<typeof recordSkin>> {
  constructor() {
    super(recordSkin);
  }

  protected override initEvent(): void {
    this.onTap(this.parts.avengeBtn, () => this.data?.avenge?.());
  }

  protected override dataChanged({ person, words, age = "", isGood, avenge }: FightRecord): void {
    const { head, infoTxt, timeTxt, avengeBtn } = this.parts;
    head.player = person;
    infoTxt.richText = words(escapeMarkup(person.name));
    timeTxt.set({ text: age, visible: age !== "" });
    avengeBtn.visible = avenge !== undefined;
    this.currentState = isGood ? "good" : "";
  }
}
