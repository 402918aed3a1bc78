import { App } from "@/core/App";
import { SoundIds } from "@/core/sound/SoundIds";
import { shakeScreen } from "../actions/shakeScreen";
import { NpcHpView } from "../hud/NpcHpView";
import type { NodeVO } from "../maps/NodeVO";
import { MonsterPopAction } from "../pops/MonsterPopAction";
import type { AttackVO } from "../records/AttackVO";
import type { DamageVO } from "../records/DamageVO";
import type { BaseAvatarHandler } from "./BaseAvatarHandler";
import { MonsterHandler } from "./MonsterHandler";

const ROAR_SHAKE = { shakeRate: 30, shakeRange: 5, bruiseDelay: 5, shakeTime: 500 };

/** The scripted boss of a new player's first fight. It strikes without a pause, and the story decides when it goes. */
export class MonsterNewbieHandler extends MonsterHandler<NodeVO> {
  /** The most that one hit takes, so that the fight lasts as long as its script. */
  maxdamage = Number.POSITIVE_INFINITY;

  override get isSyn(): boolean {
    return false;
  }

  override attack(foe: BaseAvatarHandler): AttackVO | undefined {
    if (this._die) return undefined;
    const attack = this.strike(foe);
    foe.bruise(attack, false);
    shakeScreen(ROAR_SHAKE);
    App.sound.playEff(SoundIds.long_houji);
    return attack;
  }

  chatPop(text: string): void {
    this._popAction ??= MonsterPopAction.create(this.avatar, this._avo);
    this._popAction.popChatMsg(text);
  }

  override conutDamage(value: number): void {
    super.conutDamage(Math.min(value, this.maxdamage));
  }

  override dieEffect(): void {}

  override toDie(): void {
    this.die();
    this.dieComplete();
  }

  protected override $bruise(hit: DamageVO): void {
    super.$bruise(hit);
    NpcHpView.of(this.data)?.progress(this.data);
  }

  protected override showEffect(): void {}

  protected override actionOver(): void {
    this.initAction();
    this.pressOn();
  }
}
