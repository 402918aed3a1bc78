import { App } from "@/core/App";
import { BattleAvatarView } from "@/world/avatar/views/BattleAvatarView";
import { SceneType } from "@/world/map/rules";
import { traitsHere } from "@/world/scene/sceneTypes";
import type { AttackVO } from "../records/AttackVO";
import type { BattleAvo } from "../records/BattleAvo";
import type { DamageVO } from "../records/DamageVO";
import { BaseAvatarHandler } from "./BaseAvatarHandler";
import { PlayerHandler } from "./PlayerHandler";

const NO_TARGET = -1;
const REPORTED_BELOW_CHAPTER = 10;

/** An unseen target at the player's place, for skills that strike nobody: their cast is reported as an empty hit. */
export class BattleHideHandler extends BaseAvatarHandler {
  /** The last one made. */
  static instance: BattleHideHandler | undefined;

  constructor(record: BattleAvo) {
    super(record, new BattleAvatarView());
    record.view = PlayerHandler.instance;
    BattleHideHandler.instance = this;
  }

  override get x(): number {
    return PlayerHandler.instance.x;
  }

  override get y(): number {
    return PlayerHandler.instance.y;
  }

  override get isSyn(): boolean {
    if (App.scene.sceneType === SceneType.Chapter) return App.playerVo.chapter < REPORTED_BELOW_CHAPTER;
    return !traitsHere().unreported;
  }

  override bruise(attack: AttackVO, isSyn = this.isSyn): DamageVO | undefined {
    return this._die ? undefined : Object.assign(this.createHit(attack, isSyn), { id: NO_TARGET });
  }

  /** It is never shown and never stepped. */
  protected override init(): void {}
}
