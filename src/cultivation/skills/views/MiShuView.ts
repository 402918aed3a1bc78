/*
 * Shows the secret arts as a row of tabs, a stage for the chosen art and a list of the arts in the
 * chosen tab. Choosing a tab refills the list, and choosing an art redraws the stage, its texts,
 * cost and buttons. The rules in App.skillGrowth.secrets decide what is listed and whether an art
 * can rise, while the stars come from App.skill. Both buttons lead to one method, which sends the
 * request; the secret events then redraw the page.
 */
import { godForceAttrView } from "@/advance/godforce/views/GodForceAttrView";
import { attrText } from "@/advance/shared/attrText";
import { capOf } from "@/advance/shared/rules/cardAttrs";
import { costOf, rowOf } from "@/advance/shared/rules/upgradeRows";
import { litText } from "@/advance/shared/suitText";
import { actOn } from "@/advance/shared/views/actOn";
import { SkillTrack } from "@/battle/skills/protocol";
import { SkillMsgProxy } from "@/battle/skills/SkillMsgProxy";
import { App } from "@/core/App";
import { TemplateManager } from "@/core/config/TemplateManager";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { UIFilter } from "@/core/ui/graphics/UIFilter";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { CENTER, column, group, image, list, type PartsOf, scroller, skin } from "@/engine";
import { loopingEffect } from "@/widgets/effects/LoopingEffect";
import { SuccessTips } from "@/widgets/effects/SuccessTips";
import { iconView } from "@/widgets/items/BaseIconView";
import { costLine } from "@/widgets/kit/CostLine";
import { qualityLabel } from "@/widgets/names/QualityLabel";
import { centredPower } from "@/widgets/numbers/FightView";
import { generalStarView } from "@/widgets/numbers/GeneralStarView";
import { relist } from "@/widgets/rows/relist";
import { bodyText, caption, footer, insetPanel, page, primaryButton, spacing, stamp, textSizes } from "@/widgets/theme";
import { SkillSwitch } from "../protocol";
import { getMiShuCard, getMiShuJobIcon, getSealedboosSkillAttrIcon, MiShuEffect } from "../skillArt";
import { SECRET_EVENTS } from "../skillEvents";
import { MISHU_CELL, MiShuItem, MiShuTogItem } from "./MiShuItem";

/**
 * The card reaches from 56 to 288, so the stars at 242 lie over its lowest 46 units.
 */
const CARD = { top: 56, width: 174, height: 232 };
/** On the dark foot of the card. */
const STARS_TOP = 242;
const BADGE = { width: 56, height: 56 };
/** The class of an art that names none. */
const USUAL_CLASS = 1;

/**
 * The order of the stage's children counts: the light comes before the card and the name's light
 * before the name, so that each glows behind what it belongs to.
 */
const miShuSkin = skin("MiShuView", () => {
  const togList = list({ renderer: MiShuTogItem, horizontal: true, requireSelection: true, gap: spacing.sm });
  const cardImg = iconView({ ...CARD, horizontalCenter: 0 });
  const nameLab = qualityLabel({ horizontalCenter: 0, top: 0, size: textSizes.large, wordWrap: false });
  const starView = generalStarView({ horizontalCenter: 0, top: STARS_TOP, maxStar: 5, scaleX: 0.9, scaleY: 0.9 });
  const power = centredPower({ horizontalCenter: 0, bottom: -8 });
  const godForce = godForceAttrView({ right: 0, bottom: 0 });
  const light = loopingEffect({ ...CENTER, key: MiShuEffect.UI_MISHU_BG });
  const nameLight = loopingEffect({ horizontalCenter: 0, top: 16, key: MiShuEffect.UI_MISHU_NAME_BG });
  const [jobImg, attrImg] = [image(BADGE), image(BADGE)];
  const badges = column({ left: 0, top: spacing.md, gap: spacing.sm }, jobImg, attrImg);
  const stage = group({ flex: 1 }, light, cardImg, nameLight, nameLab, starView, badges, power, godForce);
  const attrLab = bodyText({ textAlign: "center" });
  const skillLab = caption({ textAlign: "center" });
  const cost = costLine();
  const actBtn = primaryButton("public012");
  const upBtn = primaryButton("public086");
  const maxImg = stamp("public014", "jade", { alignSelf: "center" });
  const artList = list({ renderer: MiShuItem, horizontal: true, requireSelection: true, gap: spacing.sm });
  const artScroller = scroller({ height: MISHU_CELL.height }, artList);
  // The column with the cost, buttons and stamp has a fixed height, so the list below stays in
  // place when some of them are hidden.
  return {
    root: page(
      { gap: spacing.sm },
      togList,
      stage,
      insetPanel(attrLab, skillLab),
      column({ height: 104, gap: spacing.xs, justify: "center" }, cost, footer(actBtn, upBtn), maxImg),
      artScroller,
    ),
    parts: {
      togList,
      cardImg,
      jobImg,
      attrImg,
      nameLab,
      starView,
      power,
      godForce,
      attrLab,
      skillLab,
      cost,
      actBtn,
      upBtn,
      maxImg,
      artList,
      artScroller,
    },
  };
});

/** The secret arts by tabs: each is activated and starred with its own item. */
export class MiShuView extends BaseUI<PartsOf<typeof miShuSkin>> {
  /** The tab to open with. */
  private jump = 0;

  constructor() {
    super("MiShuView", miShuSkin);
  }

  /**
   * Before the page is built the tab only waits in the field for initData to choose it; afterwards
   * it is chosen at once. A call without a tab gives 0 and leaves an open page on the tab it
   * shows.
   */
  preData(jump?: unknown): void {
    this.jump = Number(jump ?? 0);
    if (this.initFinish && this.jump) this.selectTab(this.jump);
  }

  protected override initEvent(): void {
    const { togList, artList, actBtn, upBtn } = this.parts;
    this.addEnginEvent(togList, "change", this.initList);
    this.addEnginEvent(artList, "change", this.updateView);
    this.onTap(actBtn, this.raise);
    this.onTap(upBtn, this.raise);
    // The same events cover a new star and a change in the goods, either of which can alter the
    // tabs, the order of the arts and the buttons.
    this.refreshOn(SECRET_EVENTS, this.__updateHandler);
  }

  protected override initData(): void {
    App.openfeatures.unveil(SkillSwitch.Secrets);
    App.goods.playTweenArr = [];
    // The tabs have to be in place before selectTab, which searches them for the wanted one.
    this.parts.togList.items = App.skillGrowth.secrets.tabs();
    this.selectTab(this.jump);
  }

  private selectTab(tab: number): void {
    const { togList } = this.parts;
    // A tab that is not listed gives -1 and falls back to the first. With tabs 141 and 142, a jump
    // to 142 gives index 1 and a jump of 0 gives index 0.
    togList.selectedIndex = Math.max(0, togList.items.indexOf(tab));
    // Called directly, so the arts are filled in even when the index stays the same.
    this.initList();
  }

  /** A hidden art comes to light with its item, which may drop while the page is open. */
  private __updateHandler(): void {
    const { togList, artList } = this.parts;
    // The tabs go first because listed() reads the selected tab, and the view goes last because it
    // reads the selected art.
    relist(togList, App.skillGrowth.secrets.tabs());
    relist(artList, this.listed());
    this.updateView();
  }

  private listed(): number[] {
    // With no tab selected this asks for tab 0, which tabs() never offers.
    return App.skillGrowth.secrets.artsOf(this.parts.togList.selectedItem ?? 0).map(({ sonType }) => sonType);
  }

  private initList(): void {
    const { artList, artScroller } = this.parts;
    artList.items = this.listed();
    // A new tab starts at its first art, which artsOf puts there because it can rise or has the
    // most stars, and at the left end of the scroller.
    artList.selectedIndex = 0;
    artScroller.scrollH = 0;
    this.updateView();
  }

  private updateView(): void {
    const { parts } = this;
    const { secrets } = App.skillGrowth;
    const sonType = parts.artList.selectedItem ?? 0;
    const row = rowOf(SkillTrack.Secret, sonType);
    // Without a row for the selection the page keeps what it last showed.
    if (!row) return;
    const star = App.skill.getMiShuStar(sonType);
    // Called without a star, the rules use at least star 1, so an art that is not activated shows
    // what its first star would give. The power below follows the same rule.
    const attrs = secrets.attrs(sonType);
    const atTop = star >= row.maxgrade;
    const { ok } = secrets.star(sonType);
    const filters = star > 0 ? [] : [UIFilter.getDarkFilter()];
    parts.cardImg.set({ source: getMiShuCard(sonType), filters });
    parts.nameLab.set({ text: row.name ?? "", quality: row.qua ?? 0 });
    parts.starView.set({ visible: star > 0, currStar: star });
    // The power counts both the art's own attributes and those of its skill, while the text and
    // the god force show only the former.
    parts.power.update(capOf(attrs, secrets.skillAttrs(sonType)));
    parts.godForce.value = attrs?.god_force;
    parts.attrLab.richText = attrText(attrs);
    parts.jobImg.source = getMiShuJobIcon(Number(row.p3 ?? USUAL_CLASS));
    // The badge is hidden when the row names no attribute, though its source is still set.
    parts.attrImg.set({ visible: Boolean(row.p2), source: getSealedboosSkillAttrIcon(Number(row.p2)) });
    // Skill ids run on from the row's base by star: base 5000 gives 5003 at three stars, and 5001
    // both at one star and before activation.
    const effect = TemplateManager.getSkillTempById((row.skillid ?? 0) + Math.max(1, star))?.desc ?? "";
    parts.skillLab.richText = litText(effect, star > 0);
    parts.cost.set({ cost: costOf(row), visible: !atTop });
    // With a maxgrade of 5, star 0 shows the activate button, stars 1 to 4 the upgrade button, and
    // star 5 only the stamp.
    parts.actBtn.visible = star === 0;
    parts.upBtn.visible = star > 0 && !atTop;
    parts.maxImg.visible = atTop;
    showRedPoint(parts.actBtn, ok);
    showRedPoint(parts.upBtn, ok);
  }

  private raise(): void {
    const sonType = this.parts.artList.selectedItem ?? 0;
    // Read before the request is sent, because a successful activation changes the star and the
    // wrong effect would be chosen.
    const isNew = App.skill.getMiShuStar(sonType) === 0;
    // The verdict is worked out afresh at the tap rather than taken from the last drawing, since
    // stars and goods may have changed in between.
    actOn(App.skillGrowth.secrets.star(sonType), () => {
      SkillMsgProxy.sendMiShuUpg(sonType);
      SuccessTips.playEffect(isNew ? SuccessTips.jihuo : SuccessTips.shengxing);
    });
  }
}
