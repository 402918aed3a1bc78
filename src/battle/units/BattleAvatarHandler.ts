/*
 * Keeps the drawn model in step with the record. Start-up and buffTransform leave record and
 * avatar on the same model, while buffChangeAvatar alters the avatar alone.
 */
import { AvatarConsts } from "@/world/avatar/AvatarConsts";
import type { BattleAvo } from "../records/BattleAvo";
import { BaseAvatarHandler } from "./BaseAvatarHandler";
import type { UnitFigure } from "./UnitMover";

/** A unit that is drawn from one model: a monster, a boss or a character of the map. */
export class BattleAvatarHandler<
  Data extends BattleAvo = BattleAvo,
  Figure extends UnitFigure = UnitFigure,
> extends BaseAvatarHandler<Data, Figure> {
  buffTransform(model?: string): void {
    if (!model) return;
    // Stored in the record too, so a later changeAvatarOver comes back to this form, not the
    // earlier one.
    this._avo.model = model;
    this.avatar.updatePart(model);
    this.setAction(AvatarConsts.ACTION_SHOW);
  }

  buffChangeAvatar(model: string): void {
    // The record keeps its own model, which changeAvatarOver draws again.
    if (model) this.avatar.updatePart(model);
  }

  changeAvatarOver(): void {
    this.avatar.updatePart(this._avo.model);
  }

  override getAtkfre(): number {
    return AvatarConsts.TIME_ATTACK_NPC;
  }

  protected override init(): void {
    this.avatar.updateData(this._avo);
    this.avatar.updatePart(this._avo.model);
    super.init();
  }
}
