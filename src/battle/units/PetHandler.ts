import type { XY } from "@/core/utils/GMath";
import { PERCENT } from "@/core/utils/shares";
import { FollowView } from "@/world/avatar/views/FollowView";
import { FollowAction } from "@/world/follow/FollowAction";
import type { BattleAvo } from "../records/BattleAvo";
import { BattleAvatarHandler } from "./BattleAvatarHandler";
import type { RoleHandler } from "./RoleHandler";

declare module "@/core/config/StaticData" {
  interface StaticValues {
    /** The most pixels per frame at which a companion catches up with its owner. */
    FOLLOW_SPEED_MAX: number;
  }
}

type PetOwner = Readonly<XY> & Pick<RoleHandler, "pointAhead">;

/** The percent of the remaining way that a tick covers. */
const FOLLOW_SPEED = 5;
const KEEP_DISTANCE = 180;
/** It follows a point beside its owner: so far behind himself, the buttons at the screen's side would hide it. */
const LEAD: XY = { x: 70, y: 62 };

/** A pet, which trots after its owner and takes no part in the fight. */
export class PetHandler extends BattleAvatarHandler<BattleAvo, FollowView> {
  owner: PetOwner | undefined;
  private readonly follow = FollowAction.create(FOLLOW_SPEED, KEEP_DISTANCE);
  private shownModel = this._avo.model;

  constructor(record: BattleAvo) {
    super(record, new FollowView());
  }

  static behind(owner: PetOwner, record: BattleAvo): PetHandler {
    const pet = new PetHandler(Object.assign(record, { x: owner.x + LEAD.x - KEEP_DISTANCE, y: owner.y + LEAD.y }));
    pet.owner = owner;
    return pet;
  }

  override update(): void {
    // A walking owner would leave it so many ticks behind.
    const point = this.owner?.pointAhead(PERCENT / FOLLOW_SPEED);
    if (point) this.follow.update(this.avatar, { x: point.x + LEAD.x, y: point.y + LEAD.y });
  }

  updateModel(): void {
    const { model } = this._avo;
    this.avatar.updateData(this._avo);
    if (model !== this.shownModel) this.avatar.updatePart(model);
    this.shownModel = model;
  }

  override acrAction(): boolean {
    return false;
  }

  override dispose(): void {
    this.owner = undefined;
    super.dispose();
  }
}
