/*
 * Lists the signs of the zodiac with the attack of each saint, under the total of them all. The
 * pop-up fills its list when it opens, and each item then looks up the grade of its sign to decide
 * between a number and the word for a sleeping saint. It can be opened over a running defence, so
 * it closes itself when the scene is left.
 */
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { GlobalUtils } from "@/core/utils/GlobalUtils";
import { column, type PartsOf, scroller, skin, tileList } from "@/engine";
import { zodiacSigns } from "@/pve/zodiac/rules";
import { ZODIAC_POWER_BAND, zodiacArt } from "@/pve/zodiac/zodiacArt";
import { popGroup } from "@/widgets/frame/PopGroup";
import { iconView } from "@/widgets/items/BaseIconView";
import { centredPower } from "@/widgets/numbers/FightView";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { caption, panel, spacing, valueText } from "@/widgets/theme";

const itemSkin = skin("AthenaDefendZodiacItem", () => {
  const signImg = iconView({ width: 66, height: 66 });
  const nameTxt = caption({ textAlign: "center" });
  const powerTxt = valueText({ textAlign: "center" });
  const root = panel({ width: 104, padding: spacing.xs, align: "center", gap: 2 }, signImg, nameTxt, powerTxt);
  return { root, parts: { signImg, nameTxt, powerTxt } };
});

/** A sign with the strength of its saint. */
class AthenaDefendZodiacItem extends BaseItemRenderer<UpgradeTemp, PartsOf<typeof itemSkin>> {
  constructor() {
    super(itemSkin);
  }

  /**
   * The name may be missing from the row and is then left blank.
   */
  protected override dataChanged({ sonType, name = "" }: UpgradeTemp): void {
    const { signImg, nameTxt, powerTxt } = this.parts;
    // Grade 0 means asleep, the same line that keeps a saint on the road from shooting.
    const grade = App.godsplane.getZodiacGrade(sonType);
    signImg.source = zodiacArt.sign(sonType);
    nameTxt.text = name;
    // A sleeping saint gets the text in place of a number, since it adds no shots to the defence.
    powerTxt.text = grade > 0 ? String(App.towerDefend.getSaintAtk(sonType)) : Language.getString("athenadf_asleep");
    // Both branches are needed: an item may be reused for another sign, and a mask left on would
    // show an awake saint as asleep.
    if (grade > 0) GlobalUtils.deleteMask(signImg);
    else GlobalUtils.setDarkMask(signImg);
  }
}

const popSkin = skin("AthenaDefendZodiacPop", () => {
  const power = centredPower({ alignSelf: "center" });
  const signList = tileList({ renderer: AthenaDefendZodiacItem, columns: 4, gap: spacing.sm });
  // The total stands outside the scroller and so stays in sight while the signs are scrolled.
  const frameGroup = popGroup("athenadf_21", column({ gap: spacing.sm }, power, scroller({ height: 400 }, signList)));
  return { root: frameGroup, parts: { frameGroup, power, signList } };
});

/** All signs with what their saints are worth in the defence. */
export class AthenaDefendZodiacPop extends BasePopFrame<PartsOf<typeof popSkin>> {
  constructor() {
    super("AthenaDefendZodiacPop", popSkin);
  }

  protected override initEvent(): void {
    // Otherwise the pop-up would outlive the map it was opened from.
    this.addGevent(GEvent.SCENE_LEAVE, this.dispose);
  }

  protected override initData(): void {
    this.parts.power.fightBg(ZODIAC_POWER_BAND);
    // The same total that the difficulties are measured against, so the player can compare the
    // two.
    this.parts.power.update(App.towerDefend.allAtk);
    this.parts.signList.items = zodiacSigns();
  }
}
