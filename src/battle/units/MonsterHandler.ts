import { GMath } from "@/core/utils/GMath";
import { Ease, Tween } from "@/engine";
import { AvatarConsts } from "@/world/avatar/AvatarConsts";
import type { BattleAvatarView } from "@/world/avatar/views/BattleAvatarView";
import { MonsterBossView } from "@/world/avatar/views/MonsterBossView";
import { MonsterView } from "@/world/avatar/views/MonsterView";
import { AttackVO } from "../records/AttackVO";
import type { MonsterVO } from "../records/MonsterVO";
import { UnitType } from "../records/UnitType";
import { FightEffects } from "../visuals/FightEffects";
import { SkillAction } from "../visuals/SkillAction";
import type { BaseAvatarHandler } from "./BaseAvatarHandler";
import { BattleAvatarHandler } from "./BattleAvatarHandler";
import { showsEffects } from "./unitEffects";

const SHOW_TIME = 300;
/** The pause between two swings; uneven, so that a pack does not swing as one. */
const REST_TIME = { min: 500, max: 1300 };

/**
 * An ordinary monster. It goes for its foe and keeps swinging at it; its blows hurt only where a controller applies
 * them, so nobody dies on the chapter road.
 */
export class MonsterHandler<Data extends MonsterVO = MonsterVO> extends BattleAvatarHandler<Data, BattleAvatarView> {
  protected readonly _attackVo = new AttackVO();
  private isWinded = false;

  constructor(record: Data) {
    record.showName ??= true;
    const figure = record.isboss ? new MonsterBossView() : new MonsterView();
    figure.scale *= record.scale;
    record.dir8 ??= AvatarConsts.L_B;
    super(record, figure);
  }

  override get isSyn(): boolean {
    return this.type === UnitType.Node;
  }

  /** Walks up to a foe that is out of reach, and gives nothing then. */
  override attack(foe: BaseAvatarHandler): AttackVO | undefined {
    if (this._onaction || this.unAtk || this._avo.is_dizzy) return undefined;
    const reach = this._avo.atkdis;
    const distance = GMath.distance(this.x, this.y, foe.x, foe.y);
    if (distance - 1 > reach) {
      const share = reach / distance;
      this.toPoint({ x: foe.x + (this.x - foe.x) * share, y: foe.y + (this.y - foe.y) * share });
      return undefined;
    }
    return this.strike(foe);
  }

  protected strike(foe: BaseAvatarHandler): AttackVO {
    this.swingAt(foe, AvatarConsts.ACTION_ATTACK, this.getAtkfre());
    this.isWinded = true;
    return this.launch(this.chooseAttack(), foe);
  }

  protected chooseAttack(): AttackVO {
    return this._attackVo;
  }

  protected override showEffect(): void {
    this._unAtk = true;
    this.avatar.alpha = 0;
    this.showStart();
  }

  protected showStart(): void {
    const { effect = FightEffects.SHOW_EFFECT, delay = SHOW_TIME } = this._avo.showEffect ?? {};
    if (showsEffects()) SkillAction.do(effect, AvatarConsts.B_B, this.x, this.y);
    Tween.get(this.avatar).to({ alpha: 1 }, delay, Ease.sineOut);
    this.after(delay, () => this.showComplete());
  }

  protected override foeChanged(): void {
    this.pressOn();
  }

  protected override actionOver(): void {
    super.actionOver();
    if (this.isWinded) this.waitNextAction(GMath.randomInt(REST_TIME.min, REST_TIME.max));
    else this.pressOn();
    this.isWinded = false;
  }

  /** Carries on against its foe, of its own accord. */
  protected pressOn(): void {
    const foe = this._selectedFoe;
    if (!foe || foe.isDie) return;
    // Asks again when the stun is over.
    if (this._avo.is_dizzy) this.waitNextAction();
    else this.attack(foe);
  }
}
