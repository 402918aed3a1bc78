/*
 * Shows the land god's looks in a row, with the selected one's figure, power, attributes and terms
 * beneath. The selection in the list is the page's one piece of choice, and updateView derives
 * everything else from it and from App.explore. The buttons only send requests; the page changes
 * when LANDGOD_INFO comes back.
 */
import { levelAttrs, powerOf } from "@/advance/shared/rules/cardAttrs";
import { costOf } from "@/advance/shared/rules/upgradeRows";
import { App } from "@/core/App";
import { AttributeUtil } from "@/core/attributes/AttributeUtil";
import type { UpgradeTemp } from "@/core/config/rows";
import { GEvent } from "@/core/events/GEvent";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { group, list, type PartsOf, row, skin } from "@/engine";
import { SuccessTips } from "@/widgets/effects/SuccessTips";
import { iconView } from "@/widgets/items/BaseIconView";
import { costLine } from "@/widgets/kit/CostLine";
import { TapGuard } from "@/widgets/kit/TapGuard";
import { centredPower } from "@/widgets/numbers/FightView";
import {
  bodyText,
  colors,
  footer,
  goldPanel,
  heading,
  page,
  primaryButton,
  secondaryButton,
  spacing,
  stamp,
} from "@/widgets/theme";
import { ExploreMsgProxy } from "../../ExploreMsgProxy";
import { FIGURE_SIZE, landGodArt } from "../landGodArt";
import { FIRST_LAND_GOD } from "../protocol";
import { landGodChecks, worshipper } from "../redPoints";
import { landGodTypes, landgodSort } from "../rules";
import { LandGodTopItem } from "./LandGodTopItem";

const typesSkin = skin("LandGodTypesView", () => {
  const typeList = list({ renderer: LandGodTopItem, horizontal: true, requireSelection: true, gap: spacing.sm });
  const figureImg = iconView({ width: FIGURE_SIZE, height: FIGURE_SIZE, horizontalCenter: 0, verticalCenter: -20 });
  const power = centredPower({ horizontalCenter: 0, bottom: 0 });
  const nameTxt = heading({ textAlign: "center" });
  const attrTxt = bodyText({ textAlign: "center" });
  const condTxt = bodyText({ textAlign: "center" });
  const cost = costLine();
  const activeBtn = primaryButton("public012");
  const showBtn = secondaryButton("landgod_show");
  const shownImg = stamp("landgod_shown", "jade");
  return {
    root: page(
      { gap: spacing.md },
      row({ justify: "center" }, typeList),
      group({ flex: 1 }, figureImg, power),
      goldPanel(nameTxt, attrTxt),
      condTxt,
      cost,
      footer(activeBtn, showBtn, shownImg),
    ),
    parts: { typeList, figureImg, power, nameTxt, attrTxt, condTxt, cost, activeBtn, showBtn, shownImg },
  };
});

/** The land god's looks, each of which makes the player stronger. */
export class LandGodTypesView extends BaseUI<PartsOf<typeof typesSkin>> {
  private readonly guard = new TapGuard();

  constructor() {
    super("LandGodTypesView", typesSkin);
  }

  /**
   * Undefined while nothing is selected, as with an empty list, which is why each user tests it
   * first.
   */
  private get type(): UpgradeTemp | undefined {
    return this.parts.typeList.selectedItem;
  }

  protected override initEvent(): void {
    const { typeList, activeBtn, showBtn } = this.parts;
    this.addEnginEvent(typeList, "change", this.updateView);
    this.onTap(activeBtn, () => {
      // The selection is tested before the guard, so a tap without a look never reaches accept.
      if (this.type && this.guard.accept()) ExploreMsgProxy.actLandgod(this.type.sonType);
    });
    this.onTap(showBtn, () => this.type && ExploreMsgProxy.useLandgodSkin(this.type.sonType));
    this.refreshOn([GEvent.GOODS_UPDATE, GEvent.EXPLORE_GRADE_INFO, GEvent.CHAPTER_CHANGE], this.updateView);
    // Kept apart from the events above, since only this one can make a look active and has to
    // compare the page before and after.
    this.addGevent(GEvent.LANDGOD_INFO, this.typesChanged);
  }

  protected override initData(): void {
    const { typeList } = this.parts;
    // Sorted here and not in updateView, so that a look keeps its place when it is activated. One
    // that can be activated now scores 100,000, the shown one 10,000 + 1,000 = 11,000 as it is
    // also active, another active one 1,000, and the rest 0. Equal scores go by the table's sort.
    typeList.items = landgodSort(landGodTypes(), worshipper(), App.explore.getLandgodIllStype());
    typeList.selectedIndex = 0;
    this.updateView();
  }

  private typesChanged(): void {
    // Both parts still tell of the last drawing, so they have to be read before updateView
    // overwrites them. An active look has one or the other visible. Changing from one active look
    // to another thus finds wasActive true and plays nothing; the effect is for a look that was
    // inactive and is now the shown one.
    const wasActive = this.parts.showBtn.visible || this.parts.shownImg.visible;
    this.updateView();
    if (!wasActive && this.parts.shownImg.visible) SuccessTips.playEffect(SuccessTips.jihuo);
  }

  private updateView(): void {
    const { type } = this;
    if (!type) return;
    const { figureImg, power, nameTxt, attrTxt, condTxt, cost, activeBtn, showBtn, shownImg } = this.parts;
    const isActive = App.explore.getLandgodStarBystype(type.sonType) > 0;
    const isShown = App.explore.getLandgodIllStype() === type.sonType;
    const attrs = levelAttrs(type, 1);
    // False for a look that is already active too, as the rule refuses anything with a star. So
    // the red point goes out together with the button.
    const canActivate = landGodChecks.checkLandgodActStypeRP(type.sonType);
    figureImg.source = landGodArt.figure(type.icon ?? 0);
    power.update(powerOf(attrs));
    nameTxt.text = type.name ?? "";
    attrTxt.richText = AttributeUtil.getAttrArrByTemp(attrs).join("　");
    condTxt.visible = !isActive;
    condTxt.set({ text: conditionOf(type), textColor: canActivate ? colors.gain : colors.redLight });
    // A price appears only for an inactive look without fp. The others wait for a chapter or a
    // grade, which condTxt tells.
    cost.cost = isActive || type.fp ? undefined : costOf(type);
    activeBtn.visible = !isActive;
    activeBtn.enabled = canActivate;
    showRedPoint(activeBtn, canActivate);
    // An active look has either this button or the stamp, so the shown one can't be chosen again.
    showBtn.visible = isActive && !isShown;
    shownImg.visible = isShown;
  }
}

/**
 * For the first look an fp of 30 is a chapter, for the others an explore grade. A look without fp
 * gets an empty text, because its cost line says what is needed.
 */
function conditionOf({ sonType, fp }: UpgradeTemp): string {
  if (sonType === FIRST_LAND_GOD) return Language.getString("landgod_chapter", Number(fp));
  return fp ? Language.getString("landgod_grade", Number(fp)) : "";
}
