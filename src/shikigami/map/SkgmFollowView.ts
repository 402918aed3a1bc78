import { FollowView } from "@/world/avatar/views/FollowView";
import type { CompanionSkillAI } from "../skills/CompanionSkillAI";
import { CooldownBar } from "./CooldownBar";
import type { ShikigamiVo } from "./ShikigamiVo";

const BAR_GAP = 2;
/** A sheet leaves room for a health bar, which is more than this one needs. */
const PLATE_DROP = 10;

/** A companion's figure, with the cooldown of its own skill beneath its name. */
export class SkgmFollowView extends FollowView {
  private skillOwner: { record: ShikigamiVo; ai: CompanionSkillAI } | undefined;
  private bar: CooldownBar | undefined;

  setSkill(record: ShikigamiVo, ai: CompanionSkillAI): void {
    this.skillOwner = { record, ai };
  }

  override update(): void {
    super.update();
    this.updateSkillCd();
  }

  protected override get plateHeight(): number {
    return this.heady - PLATE_DROP;
  }

  updateSkillCd(): void {
    const { skillOwner, plate } = this;
    if (!skillOwner || !plate) return;
    this.bar ??= plate.addChild(new CooldownBar().set({ y: BAR_GAP }));
    this.bar.showSkill(skillOwner.ai.getQueueSkillByIndex(skillOwner.record));
  }
}
