import { BattleAvo } from "@/battle/records/BattleAvo";
import { showRandom } from "@/battle/visuals/showRandom";
import { App } from "@/core/App";
import { ClockManager } from "@/core/time/ClockManager";
import { GMath, type XY } from "@/core/utils/GMath";
import type { Cancel } from "@/engine";
import { RADIANS_PER_DEGREE } from "@/engine/math";
import { AvatarHelp } from "@/world/avatar/AvatarHelp";
import type { ChildVO } from "../model/ChildVO";
import { ChildSkillHandler } from "./ChildSkillHandler";

const RADIUS = 150;
const ENTRY_SPREAD_MS = 1000;
/** Degrees from the line between target and caster, in the order in which the places fill. */
const OFFSETS = [0, 45, -45, 90, -90, 135];

/** Brings the children at work to a circle round the target, each at a random moment within the first second. */
export class ChildSkillEffControl {
  /** Those on the map, in the order of their arrival. */
  readonly childrenList = new Set<ChildSkillHandler>();
  private readonly baseAngle: number;
  private readonly foe: XY;
  private readonly pending: Cancel[];
  private arrived = 0;

  constructor(caster: XY, foe: XY) {
    this.baseAngle = GMath.angle(foe.x, foe.y, caster.x, caster.y);
    this.foe = { x: foe.x, y: foe.y };
    const children = Object.keys(App.child.workDict).flatMap((child) => App.child.getChild(Number(child)) ?? []);
    this.pending = children.map(() =>
      ClockManager.setTimeout(() => this.nextArrives(children), this, showRandom.between(0, ENTRY_SPREAD_MS)),
    );
  }

  dispose(): void {
    for (const cancel of this.pending) cancel();
    for (const child of [...this.childrenList]) child.dispose();
  }

  createPoint(place: number): XY {
    const angle = (this.baseAngle + (OFFSETS[place] ?? 0)) * RADIANS_PER_DEGREE;
    return { x: this.foe.x + RADIUS * Math.cos(angle), y: this.foe.y + RADIUS * Math.sin(angle) };
  }

  private nextArrives(children: readonly ChildVO[]): void {
    const place = this.arrived++;
    const child = children[place];
    if (child) this.createChildHandler(child, this.createPoint(place));
  }

  private createChildHandler({ avtar: model }: ChildVO, { x, y }: XY): void {
    const dir8 = AvatarHelp.getDirection8(x, y, this.foe.x, this.foe.y);
    const handler = new ChildSkillHandler(Object.assign(new BattleAvo(), { x, y, model, dir8 }));
    this.childrenList.add(handler);
    handler.avatar.on("DISPOSE", () => this.childrenList.delete(handler));
  }
}
