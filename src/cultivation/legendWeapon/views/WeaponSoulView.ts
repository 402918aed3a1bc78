/*
 * Lists the souls of the legend weapon in two columns and opens a card for the one that is tapped.
 * List items and card read grade, cost and verdict from `App.lw` on each redraw and keep no copy,
 * so they depend on WEAPON_EVENTS to stay current. The card's button passes its row to `raise`,
 * which asks the same `App.lw.soul` verdict that lights the red dots, then sends the request.
 * Nothing here changes a grade itself.
 */
import { attrText } from "@/advance/shared/attrText";
import { powerOf } from "@/advance/shared/rules/cardAttrs";
import { rowsOf } from "@/advance/shared/rules/upgradeRows";
import { actOn } from "@/advance/shared/views/actOn";
import { RefreshingPop } from "@/advance/shared/views/popups/RefreshingPop";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { IconManager } from "@/core/resources/IconManager";
import { Language } from "@/core/text/Language";
import { UIFilter } from "@/core/ui/graphics/UIFilter";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { CENTER, column, group, type PartsOf, row, skin, tileList } from "@/engine";
import { SuccessTips } from "@/widgets/effects/SuccessTips";
import { popGroup } from "@/widgets/frame/PopGroup";
import { iconView } from "@/widgets/items/BaseIconView";
import { costLine } from "@/widgets/kit/CostLine";
import { listWithHowTo } from "@/widgets/kit/howTo";
import { qualityLabel } from "@/widgets/names/QualityLabel";
import { centredPower } from "@/widgets/numbers/FightView";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import {
  bodyText,
  footer,
  glow,
  insetPanel,
  lock,
  ONE_LINE,
  page,
  primaryButton,
  redDot,
  spacing,
  stamp,
  textSizes,
} from "@/widgets/theme";
import { LegendWeaponMsgProxy } from "../LegendWeaponMsgProxy";
import { LegendTrack } from "../protocol";
import { getWeaponSoulAvatarImg } from "../weaponArt";
import { WEAPON_EVENTS } from "../weaponEvents";

const soulItemSkin = skin("WeaponSoulItem", () => {
  const icon = iconView({ ...CENTER, width: 130, height: 130 });
  const lockImg = lock(CENTER);
  const redPointImg = redDot({ right: 30, top: 8 });
  const nameLab = qualityLabel({ ...ONE_LINE, textAlign: "center", size: textSizes.heading });
  return {
    root: column(
      { width: 210, gap: spacing.xs, touchThrough: false },
      group({ height: 150 }, glow({ ...CENTER, width: 190, height: 190 }), icon, lockImg, redPointImg),
      nameLab,
    ),
    parts: { icon, lockImg, redPointImg, nameLab },
  };
});

/** One soul of the weapon, dark until it is owned. A tap opens its card. */
export class WeaponSoulItem extends BaseItemRenderer<UpgradeTemp, PartsOf<typeof soulItemSkin>> {
  constructor() {
    super(soulItemSkin);
  }

  protected override initEvent(): void {
    // The tap does nothing while the item has no row. The row passed last becomes the `soul`
    // parameter of the card.
    this.onTap(this, () => this.data && App.ui.popup("LegendWeaponFrame", WeaponSoulCardPop, null, this.data));
    this.refreshOn(WEAPON_EVENTS);
  }

  protected override dataChanged({ sonType, icon = 0, name = "", qua = 0 }: UpgradeTemp): void {
    const { parts } = this;
    const grade = App.lw.getWeaponSoulGrade(sonType);
    // Grade 0 means not owned. The filter list is set in both cases, because an item drawn dark
    // before must lose its filter once the soul is activated.
    const filters = grade > 0 ? [] : [UIFilter.getDarkFilter()];
    parts.icon.set({ source: IconManager.getSkillIconByIcon(icon), filters });
    parts.lockImg.visible = grade === 0;
    // At grade 0 the bare name shows; at grade 3 the name is followed by the `public105` text made
    // with 3.
    parts.nameLab.set({ text: grade > 0 ? `${name} ${Language.getString("public105", grade)}` : name, quality: qua });
    parts.redPointImg.visible = App.lw.soul(sonType).ok;
  }
}

const soulViewSkin = skin("WeaponSoulView", () => {
  const soulList = tileList({ renderer: WeaponSoulItem, columns: 2, gap: spacing.lg, lineGap: spacing.lg });
  return { root: page(listWithHowTo(soulList, "WeaponSoulView")), parts: { soulList } };
});

/** The souls of the weapon. */
export class WeaponSoulView extends BaseUI<PartsOf<typeof soulViewSkin>> {
  constructor() {
    super("WeaponSoulView", soulViewSkin);
  }

  protected override initData(): void {
    // The order is settled once, as the view fills its data. Later events redraw the items where
    // they stand, and nothing in this class sorts them again.
    this.parts.soulList.items = rowsOf(LegendTrack.Soul).sort(App.lw.labSort);
  }
}

const soulCardSkin = skin("WeaponSoulCardPop", () => {
  const icon = iconView({ ...CENTER, width: 150, height: 150 });
  const power = centredPower({ horizontalCenter: 0, bottom: -8 });
  const nameLab = qualityLabel({ size: textSizes.large, wordWrap: false });
  const attrLab = bodyText();
  const cost = costLine();
  const upBtn = primaryButton();
  const maxImg = stamp("public014", "jade", { alignSelf: "center" });
  const frameGroup = popGroup(
    "legendweapon_souls",
    row({ justify: "center" }, nameLab),
    group({ height: 220 }, glow({ ...CENTER, width: 260, height: 260 }), icon, power),
    insetPanel(attrLab),
    cost,
    footer(upBtn),
    maxImg,
  );
  return { root: frameGroup, parts: { frameGroup, icon, power, nameLab, attrLab, cost, upBtn, maxImg } };
});

/** The card of a soul, where it is activated and raised. */
export class WeaponSoulCardPop extends RefreshingPop<PartsOf<typeof soulCardSkin>, [soul: UpgradeTemp]> {
  constructor() {
    super("WeaponSoulCardPop", soulCardSkin);
  }

  protected override eventsOf() {
    return WEAPON_EVENTS;
  }

  protected override initEvent(): void {
    // `raise` gets the row that the card was opened with, and looks up the grade itself at the
    // moment of the tap.
    this.onTap(this.parts.upBtn, () => this.withParams(raise));
  }

  protected override updateView(soul: UpgradeTemp): void {
    const { parts } = this;
    const { sonType, name = "", qua = 0, maxgrade } = soul;
    const grade = App.lw.getWeaponSoulGrade(sonType);
    // A soul at grade 0 is shown with the attributes of grade 1, so the card tells what activating
    // it would give.
    const attrs = App.lw.soulAttrs(sonType, Math.max(1, grade));
    // Decides between two looks: below the top the cost and the button show, at the top only the
    // stamp does. A grade above `maxgrade` counts as the top too.
    const atTop = grade >= maxgrade;
    parts.icon.source = getWeaponSoulAvatarImg(sonType);
    parts.nameLab.set({ text: grade > 0 ? `${name} ${Language.getString("public105", grade)}` : name, quality: qua });
    // `||` rather than `??`, so a power of 0 also falls back to the one worked out from the
    // attributes shown below it.
    parts.power.update(App.lw.getWeaponSoulCardCapByStype(sonType) || powerOf(attrs));
    parts.attrLab.richText = attrText(attrs);
    parts.cost.set({ cost: App.lw.soulCost(soul), visible: !atTop });
    parts.upBtn.set({ label: Language.getString(grade > 0 ? "skill_level_up" : "public012"), visible: !atTop });
    parts.maxImg.visible = atTop;
    showRedPoint(parts.upBtn, App.lw.soul(sonType).ok);
  }
}

function raise({ sonType }: UpgradeTemp): void {
  // Must be read before the request goes out: once the grade has risen, a first activation could
  // no longer be told from a raise, and the wrong effect would play.
  const isNew = App.lw.getWeaponSoulGrade(sonType) === 0;
  // The verdict is taken afresh at the tap, since goods or grade may have changed after the card
  // was drawn. Inside, the effect follows the request at once and waits for no event.
  actOn(App.lw.soul(sonType), () => {
    LegendWeaponMsgProxy.upWeaponSoulStar(sonType);
    SuccessTips.playEffect(isNew ? SuccessTips.jihuo : SuccessTips.shengji);
  });
}
