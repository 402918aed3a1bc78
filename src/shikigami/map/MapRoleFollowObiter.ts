import type { RoleFollowController } from "@/battle/maps/fightSlots";
import type { BaseAvatarHandler } from "@/battle/units/BaseAvatarHandler";
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { DisplayQuality } from "@/core/settings/protocol";
import type { HitRecord } from "@/world/map/protocol";
import { MapFollowObiter } from "./MapFollowObiter";

/** The companions of another player. They only follow, and show the attacks that the server reports. */
export class MapRoleFollowObiter extends MapFollowObiter implements RoleFollowController {
  constructor() {
    super({ foeNear: () => undefined, foes: () => [] });
  }

  showSkill(slot: number, batch: HitRecord, target?: BaseAvatarHandler): void {
    this.shikigamis.get(slot)?.skillShow(batch, target);
  }

  override dispose(): void {
    DispatcherManager.removeListener(GEvent.GAME_SETTING_INFO, this.hideOrShow, this);
    super.dispose();
  }

  // Neither their owner's summons nor the frame clock make them act.
  protected override join(): void {
    DispatcherManager.addListener(GEvent.GAME_SETTING_INFO, this.hideOrShow, this);
  }
  protected override resume(): void {}

  /** A shared map is crowded enough without them, but a duel is not. */
  protected override hideFollow(): boolean {
    return !this._role?.isWatched && !App.gamesetting.isHigher(DisplayQuality.High);
  }

  private hideOrShow(): void {
    for (const unit of this.shikigamis.values()) unit.hide = this.hideFollow();
  }
}
