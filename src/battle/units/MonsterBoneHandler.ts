import { StaticData } from "@/core/config/StaticData";
import { BonesView } from "@/widgets/bones/BonesView";
import { AvatarConsts } from "@/world/avatar/AvatarConsts";
import { NpcHpView } from "../hud/NpcHpView";
import type { NodeVO } from "../maps/NodeVO";
import { MonsterPopAction } from "../pops/MonsterPopAction";
import type { DamageVO } from "../records/DamageVO";
import { BattleAvatarHandler } from "./BattleAvatarHandler";

/** The longest that its entrance keeps the player waiting. */
const SHOW_TIME = 1000;

/** A boss that the server runs, drawn as a skeletal model. The model moves by itself and takes no actions. */
export class MonsterBoneHandler extends BattleAvatarHandler<NodeVO, BonesView> {
  constructor(record: NodeVO) {
    super(record, new BonesView());
  }

  override get isSyn(): boolean {
    return true;
  }

  override setAction(): void {}

  override buffTransform(model?: string): void {
    super.buffTransform(model);
    if (model) this.avatar.setAction(AvatarConsts.ACTION_SHOW);
  }

  /** No other shape fits a skeleton. */
  override buffChangeAvatar(): void {}

  protected override showEffect(): void {
    this._unAtk = true;
    this.avatar.on("complete", this.showCompleteHandler, this);
    this.avatar.setAction(AvatarConsts.ACTION_SHOW);
    this.after(SHOW_TIME, () => this.showCompleteHandler());
  }

  /** A skeleton does not tell how tall it is, and keeps its place. */
  protected override showComplete(): void {
    super.showComplete();
    if (!this._avo.chatPops) return;
    const head = { x: this.x, y: this.y, heady: StaticData.DAMAGE_BOSS_DISTANCE };
    this._popAction = MonsterPopAction.create(head, this._avo);
  }

  protected override $bruise(hit: DamageVO): void {
    super.$bruise(hit);
    if (!hit.isSyn) NpcHpView.of(this.data)?.progress(this.data);
  }

  private showCompleteHandler(): void {
    this.avatar.off("complete", this.showCompleteHandler, this);
    if (this._unAtk) this.showComplete();
  }
}
