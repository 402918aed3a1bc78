import { PlayerSkillQueue } from "@/battle/skills/PlayerSkillQueue";
import { RobotSideSkillAI } from "@/battle/skills/RobotSideSkillAI";
import { RobotTreaSkillAI } from "@/battle/skills/RobotTreaSkillAI";
import type { RoleHandler } from "@/battle/units/RoleHandler";
import type { XY } from "@/core/utils/GMath";
import type { CompanionEntry } from "@/world/follow/CompanionEntry";
import { MapCastFollowObiter } from "./MapCastFollowObiter";

/** Between the two who fight there is room for one companion, and the player's stands there. */
const OUTER_PLACES: Readonly<Record<number, XY>> = { 4: { x: 1.7, y: 1.5 } };

/** The follow controller of a robot that the client fights. */
export class MapRobotFollowObiter extends MapCastFollowObiter {
  protected skillAi: RobotSideSkillAI | undefined;
  protected readonly treaSkillAi = new RobotTreaSkillAI();
  /** The companions cast their skills in turn. */
  private readonly skillQueue = new PlayerSkillQueue();

  override updateShikigami(entries: readonly CompanionEntry[]): void {
    super.updateShikigami(entries.map((entry) => ({ ...entry, queue: this.skillQueue })));
  }

  /** Whoever has beaten the robot must not fall to its companions. */
  override shikigamiAction(): void {
    if (!this._role?.isDie) super.shikigamiAction();
  }

  override dispose(): void {
    this.treaSkillAi.dispose();
    this.skillAi = undefined;
    this.skillQueue.dispose();
    super.dispose();
  }

  protected override join(robot: RoleHandler): void {
    super.join(robot);
    this.skillAi = new RobotSideSkillAI(robot.data.skill ?? {});
    this.treaSkillAi.updateData(robot.data, this);
  }

  /** A robot comes from the right. */
  protected override setFollowDir(slot: number): XY {
    const { x, y } = super.setFollowDir(slot);
    return OUTER_PLACES[slot] ?? { x: -x, y };
  }
}
