import type { NodeVO } from "../maps/NodeVO";
import { MonsterPopAction } from "../pops/MonsterPopAction";
import type { AttackVO } from "../records/AttackVO";
import type { BaseAvatarHandler } from "./BaseAvatarHandler";
import { MonsterHandler } from "./MonsterHandler";

/** A boss that the server runs. It keeps its place, and attacks when the server says so. */
export class MonsterNodeHandler extends MonsterHandler<NodeVO> {
  override attack(foe: BaseAvatarHandler): AttackVO | undefined {
    return this._die || this._avo.is_dizzy ? undefined : this.strike(foe);
  }

  protected override showComplete(): void {
    super.showComplete();
    if (this._avo.chatPops) this._popAction = MonsterPopAction.create(this.avatar, this._avo);
  }

  protected override pressOn(): void {
    if (this._selectedFoe && !this._die) this.face(this._selectedFoe);
  }
}
