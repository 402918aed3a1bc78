/*
 * Shows the state of a fight in one panel: name, life bar and force of both sides, with the round
 * view in the middle. Both halves come from one helper and differ in tone and alignment. The owner
 * of the view calls setData once with both sides, then updateHp after each change of life; the
 * round view is reached through the parts.
 */
import { Language } from "@/core/text/Language";
import { StringUtil } from "@/core/utils/StringUtil";
import { inPercent } from "@/core/utils/shares";
import { Component, column, type PartsOf, row, skin } from "@/engine";
import { builder } from "@/widgets/builder";
import { caption, colors, glassPanel, ONE_LINE, outlinedText, progressBar, spacing } from "@/widgets/theme";
import type { BattleSide } from "../protocol";
import { DExpBattleRoundView } from "./DExpBattleRoundView";

const WIDTH = 170;

/**
 * Rounded down, so that a damaged side never reads as full: 999 of 1000 gives 99%. A side with
 * less than one per cent left reads 0% though it still stands.
 */
const percentText = (life: number, full: number): string => `${Math.floor(inPercent(life, full))}%`;

/**
 * Returns the three pieces singly, for the parts, and also stacked as facts, for the layout.
 */
function side(tone: "jade" | "red", textAlign: "left" | "right") {
  const nameTxt = outlinedText({ ...ONE_LINE, textAlign, width: WIDTH });
  const bar = progressBar({ tone, width: WIDTH, labelFunction: percentText });
  const capTxt = caption({ ...ONE_LINE, textAlign, width: WIDTH, textColor: colors.textGold });
  return { nameTxt, bar, capTxt, facts: column({ gap: 2 }, nameTxt, bar, capTxt) };
}

const hpSkin = skin("DExpBattleHpView", () => {
  const own = side("jade", "left");
  const foe = side("red", "right");
  const roundView = new DExpBattleRoundView();
  return {
    root: glassPanel({ padding: spacing.sm }, row({ gap: spacing.md }, own.facts, roundView, foe.facts)),
    parts: {
      ownName: own.nameTxt,
      ownBar: own.bar,
      ownCap: own.capTxt,
      roundView,
      foeName: foe.nameTxt,
      foeBar: foe.bar,
      foeCap: foe.capTxt,
    },
  };
});

/** Both sides with their life, and the round between them. */
export class DExpBattleHpView extends Component<PartsOf<typeof hpSkin>> {
  constructor() {
    super(hpSkin);
  }

  setData(own: BattleSide, foe: BattleSide): void {
    const { ownName, ownBar, ownCap, foeName, foeBar, foeCap } = this.parts;
    const forceOf = ({ cap }: BattleSide) => Language.getString("dexp_force_of", StringUtil.formatNumber_4(cap));
    ownName.text = own.name;
    foeName.text = foe.name;
    ownCap.text = forceOf(own);
    foeCap.text = forceOf(foe);
    // The maximum is the full bar, while the value set below is the life at the start, so a boss
    // that was struck before begins with a bar partly empty.
    ownBar.maximum = own.hp;
    foeBar.maximum = foe.hp;
    this.updateHp(own.now, foe.now);
  }

  /**
   * Takes the life that is left, not the loss, and leaves the maxima alone; setData must therefore
   * have run before.
   */
  updateHp(own: number, foe: number): void {
    this.parts.ownBar.value = own;
    this.parts.foeBar.value = foe;
  }
}

export const battleHpView = builder(DExpBattleHpView);
