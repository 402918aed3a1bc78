/*
 * Shows one fighter's looks, the strength it adds to the legion and its skill in the expedition.
 * preData keeps the upgrade row that the popup was opened with, and initData later turns it into
 * pictures and texts, so the row has to arrive first. The strength comes from the App.dem model
 * and the skill from the shared fighter rules, while showHead fills the title block. Companions,
 * phantoms and Athena share one skin, and the parts that don't suit a fighter are hidden or left
 * unset.
 */
import { godForceView } from "@/advance/godforce/views/GodForceView";
import { costOf } from "@/advance/shared/rules/upgradeRows";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { GoodsQuality } from "@/core/goods/GoodsQuality";
import { tipGround } from "@/core/goods/qualities";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { image, type PartsOf, row, skin } from "@/engine";
import { figureStand } from "@/items/tips/blocks/figureStand";
import { type CornerArt, TipHead } from "@/items/tips/blocks/TipHead";
import { elementSeal } from "@/shikigami/frame/shikigamiPictures";
import { isLegend, slotOf } from "@/shikigami/model/rules";
import { popGroup } from "@/widgets/frame/PopGroup";
import { qualityBadge } from "@/widgets/names/QualityBadge";
import { bodyText, heading, insetPanel, qualityColor, spacing } from "@/widgets/theme";
import { AvatarConsts } from "@/world/avatar/AvatarConsts";
import { fighterSkill } from "../fighters";
import { FighterKind } from "../protocol";
import { fighterIcon, fighterModel, fighterQuality } from "./fighterLooks";
import { legionText } from "./legionText";

/** They tower over the others. */
const PHANTOM_SCALE = { scaleX: 0.64, scaleY: 0.64 } as const;

const HIGH: CornerArt = ["equip_icon10_png", "equip_icon10_r_png"];
/**
 * Corner pictures by quality: 11 and 12 share one pair, and 99 has its own. A quality without an
 * entry, such as 8, yields undefined, and the head is then decorated without corner art.
 */
const BADGES: Readonly<Record<number, CornerArt>> = {
  9: ["equip_icon9_1_png"],
  10: ["equip_icon9_png"],
  11: HIGH,
  12: HIGH,
  99: ["equip_icon11_png", "equip_icon11_r_png"],
};

const tipsSkin = skin("DExpUpfightTips", () => {
  const { root: stand, figure } = figureStand();
  const typeImg = image({ left: 8, top: 8, width: 44, height: 44 });
  const quaImg = qualityBadge({ right: 14, top: 14 });
  // Both marks are children of the stand, so their offsets count from its edges and they move with
  // the figure.
  for (const mark of [typeImg, quaImg]) stand.addChild(mark);
  const head = new TipHead();
  const godForce = godForceView();
  const forceGroup = row({ justify: "center", gap: spacing.sm }, bodyText("dexp_force", { wordWrap: false }), godForce);
  const attrTxt = bodyText();
  const attrGroup = insetPanel(heading("basetip1"), attrTxt);
  const skillTxt = bodyText();
  const skillGroup = insetPanel(heading("dexp_skill"), skillTxt);
  const frameGroup = popGroup("dexp_fighter", head, stand, forceGroup, attrGroup, skillGroup);
  return {
    root: frameGroup,
    parts: {
      frameGroup,
      head,
      figure,
      typeImg,
      quaImg,
      godForce,
      forceGroup,
      attrTxt,
      attrGroup,
      skillTxt,
      skillGroup,
    },
  };
});

/** What a fighter brings into the expedition. */
export class DExpUpfightTips extends BasePopFrame<PartsOf<typeof tipsSkin>> {
  private fighter: UpgradeTemp | undefined;

  constructor() {
    super("DExpUpfightTips", tipsSkin);
  }

  /**
   * Only stores the row; the parts are filled in initData.
   */
  override preData(fighter: UpgradeTemp): void {
    this.fighter = fighter;
  }

  protected override initData(): void {
    const { fighter } = this;
    // Without a row the popup keeps its parts as the skin built them.
    if (!fighter) return;
    const { head, figure, typeImg, quaImg, godForce, forceGroup, attrTxt, attrGroup, skillTxt, skillGroup } =
      this.parts;
    const { cap, attrs } = App.dem.strengthOf(fighter);
    const skill = fighterSkill(fighter);
    figure.updatePart(fighterModel(fighter), AvatarConsts.PART_BODY);
    // Set for phantoms alone; other fighters keep the scale that figureStand gave the figure.
    if (fighter.masType === FighterKind.Phantom) figure.set(PHANTOM_SCALE);
    const isCompanion = fighter.masType === FighterKind.Companion;
    // The seal stands for a companion's element, so for the other kinds the picture gets no
    // source.
    if (isCompanion) typeImg.source = elementSeal(slotOf(fighter));
    // The order of the condition keeps isLegend from being asked about anyone but a companion.
    quaImg.show(fighterQuality(fighter), isCompanion && isLegend(fighter));
    showHead(head, fighter);
    // This is the share that the fighter adds to the legion, not its own god force.
    godForce.value = cap;
    attrTxt.text = legionText(attrs);
    // Athena doesn't fight herself.
    forceGroup.visible = cap > 0;
    attrGroup.visible = cap > 0;
    // A fighter can lack a skill whatever its strength, so this panel is decided apart from the
    // two above.
    skillGroup.visible = skill !== undefined;
    skillTxt.richText = skill ? Language.getString("dexp_skill_text", skill.name, skill.desc) : "";
  }
}

function showHead(head: TipHead, fighter: UpgradeTemp): void {
  const quality = fighterQuality(fighter);
  const { item, bgImg, nameTxt, plateImg } = head.parts;
  // Athena is shown by her icon and quality, while the others are shown as the goods item that
  // their upgrade row costs.
  if (fighter.masType === FighterKind.Athena) head.showPicture(fighterIcon(fighter), quality);
  else item.data = new GoodsInfo(costOf(fighter).tid);
  bgImg.source = tipGround(quality);
  nameTxt.set({ text: fighter.name ?? "", textColor: qualityColor(quality) });
  // The name plate appears from QUALITY_10 upwards, that quality included.
  plateImg.visible = quality >= GoodsQuality.QUALITY_10;
  head.decorate(quality, BADGES[quality]);
}
