import { godForceView } from "@/advance/godforce/views/GodForceView";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { type PartsOf, row, skin } from "@/engine";
import { figureStand } from "@/items/tips/blocks/figureStand";
import { popGroup } from "@/widgets/frame/PopGroup";
import { qualityLabel } from "@/widgets/names/QualityLabel";
import { bodyText, heading, insetPanel, spacing } from "@/widgets/theme";
import { AvatarConsts } from "@/world/avatar/AvatarConsts";
import { fighterSkill } from "../fighters";
import { FighterKind } from "../protocol";
import { fighterModel, fighterQuality } from "./fighterLooks";
import { legionText } from "./legionText";

/** They tower over the others. */
const PHANTOM_SCALE = { scaleX: 0.64, scaleY: 0.64 } as const;

const tipsSkin = skin("DExpUpfightTips", () => {
  const { root: stand, figure } = figureStand();
  const nameTxt = qualityLabel({ textAlign: "center", bold: true });
  const godForce = godForceView();
  const forceGroup = row({ justify: "center", gap: spacing.sm }, bodyText("dexp_force", { wordWrap: false }), godForce);
  const attrTxt = bodyText();
  const attrGroup = insetPanel(heading("basetip1"), attrTxt);
  const skillTxt = bodyText();
  const skillGroup = insetPanel(heading("dexp_skill"), skillTxt);
  const frameGroup = popGroup("dexp_fighter", stand, nameTxt, forceGroup, attrGroup, skillGroup);
  return {
    root: frameGroup,
    parts: { frameGroup, figure, nameTxt, godForce, forceGroup, attrTxt, attrGroup, skillTxt, skillGroup },
  };
});

/** What a fighter brings into the expedition. */
export class DExpUpfightTips extends BasePopFrame<PartsOf<typeof tipsSkin>> {
  private fighter: UpgradeTemp | undefined;

  constructor() {
    super("DExpUpfightTips", tipsSkin);
  }

  override preData(fighter: UpgradeTemp): void {
    this.fighter = fighter;
  }

  protected override initData(): void {
    const { fighter } = this;
    if (!fighter) return;
    const { figure, nameTxt, godForce, forceGroup, attrTxt, attrGroup, skillTxt, skillGroup } = this.parts;
    const { cap, attrs } = App.dem.strengthOf(fighter);
    const skill = fighterSkill(fighter);
    figure.updatePart(fighterModel(fighter), AvatarConsts.PART_BODY);
    if (fighter.masType === FighterKind.Phantom) figure.set(PHANTOM_SCALE);
    nameTxt.set({ text: fighter.name ?? "", quality: fighterQuality(fighter) });
    godForce.value = cap;
    attrTxt.text = legionText(attrs);
    // Athena doesn't fight herself.
    forceGroup.visible = cap > 0;
    attrGroup.visible = cap > 0;
    skillGroup.visible = skill !== undefined;
    skillTxt.richText = skill ? Language.getString("dexp_skill_text", skill.name, skill.desc) : "";
  }
}
