import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { shakeScreen } from "@/battle/actions/shakeScreen";
import type { FixedPlace } from "@/battle/maps/fightSlots";
import { MapUtils } from "@/battle/maps/MapUtils";
import type { AttackVO } from "@/battle/records/AttackVO";
import type { SkillAttackVO } from "@/battle/records/SkillAttackVO";
import { SkillType } from "@/battle/records/SkillType";
import type { SkillShow } from "@/battle/records/skillTables";
import { SkillUtils } from "@/battle/skills/SkillUtils";
import { type BaseAvatarHandler, UnitStatus } from "@/battle/units/BaseAvatarHandler";
import { BattleAvatarHandler } from "@/battle/units/BattleAvatarHandler";
import { playSkill, showsEffects } from "@/battle/units/unitEffects";
import { FightEffects } from "@/battle/visuals/FightEffects";
import { SkillAction } from "@/battle/visuals/SkillAction";
import { SkillNameAction } from "@/battle/visuals/SkillNameAction";
import { App } from "@/core/App";
import { StaticData } from "@/core/config/StaticData";
import { GMath, type XY } from "@/core/utils/GMath";
import { AvatarConsts } from "@/world/avatar/AvatarConsts";
import type { HitRecord } from "@/world/map/protocol";
import { SkgmType } from "../model/protocol";
import type { CompanionSkillAI } from "../skills/CompanionSkillAI";
import { RobotSkgmSkillAI } from "../skills/RobotSkgmSkillAI";
import { ShikigamiPopAction } from "./ShikigamiPopAction";
import type { ShikigamiVo } from "./ShikigamiVo";
import { SkgmFollowView } from "./SkgmFollowView";

const REACH = 1280;
/** Within this of its place a companion stays where it is; beyond the other it is there at once. */
const PLACE_SLACK = 20;
const LOST_DISTANCE = 700;
const TICKS_PER_FOLLOW_CHECK = 6;
/** It closes the gap over this many ticks. That is longer than a check's period, so a walk behind its owner never stalls. */
const CATCH_UP_TICKS = 10;
const ATTACK_TIME = 420;
const ENTRY_DELAY = 300;
const AIM_LIFT = 50;
const TITLE_LIFT = 15;
const SPIRIT_ALPHA = 0.5;

/** One companion on the map. It keeps to its place by itself, and attacks when its follow controller says so. */
export class ShikigamiHandler extends BattleAvatarHandler<ShikigamiVo, SkgmFollowView> {
  owner: BaseAvatarHandler | undefined;
  ownerDirX = 0;
  ownerDirY = 0;
  fixedPlace: FixedPlace | undefined;

  private readonly skillai: CompanionSkillAI;
  private readonly bubbles: ShikigamiPopAction | undefined;
  private ticks = 0;

  constructor(record: ShikigamiVo) {
    super(record, new SkgmFollowView());
    this.skillai = record.isplayer ? App.skgmSkillai : new RobotSkgmSkillAI(record);
    if (record.isplayer && !record.hide)
      this._popAction = this.bubbles = ShikigamiPopAction.create(this.avatar, record);
    this.avatar.setSkill(record, this.skillai);
  }

  /** It fights unseen. */
  get hide(): boolean {
    return Boolean(this._avo.hide);
  }

  set hide(hide: boolean) {
    this._avo.hide = hide;
    if (hide) this.hideAvatar();
    else this.showAvatar();
  }

  updateModel(): void {
    this.avatar.updateData(this._avo);
    this.avatar.updatePart(this._avo.model);
  }

  /** While a summoned companion is about, the others fade to spirits. */
  morph(toSpirit = true): void {
    this.avatar.alpha = toSpirit ? SPIRIT_ALPHA : 1;
  }

  /** Comes onto the map again, at its place. */
  showAvatarAndEff(): void {
    this.wait();
    this.initPos(this.place());
    this.start();
    this._avo.showeff = FightEffects.SHOW_EFFECT;
    this.showEffect();
  }

  /** Leaves the map until the next `showAvatarAndEff`. */
  withdraw(): void {
    this.stop();
    this.hideAvatar();
    this.bubbles?.hideBubbles();
  }

  override update(): void {
    if (!this.owner) return;
    if (++this.ticks % TICKS_PER_FOLLOW_CHECK === 0 && !this._onaction) this.checkDisAndMove();
    super.update();
  }

  override attack(foe: BaseAvatarHandler): AttackVO | undefined {
    if (this._onaction || this.owner?.status !== UnitStatus.Attacking) return undefined;
    const aim = { x: foe.x, y: foe.y - AIM_LIFT };
    this.selectedFoe = foe;
    this.face(aim);
    if (!this.reaches(foe) || this.checkDisAndMove()) return undefined;

    const attack = this.skillai.getSkillAttack(this.data);
    const { skill, skillaction: show = {} } = attack;
    if (skill) SkillUtils.startCooldown(skill, this.data.attr);
    this.swingAt(aim, show.action, this.getAtkfre(show));
    if (!this.hide) this.drawAttack(show, foe);
    if (skill && skill.st !== SkillType.ShikigamiPlain) this.announce(skill, show);
    return this.launch(attack, foe);
  }

  reaches({ x, y }: XY): boolean {
    return GMath.distance(this.x, this.y, x, y) < REACH;
  }

  override getAtkfre(show?: SkillShow): number {
    return show?.atkfre ?? ATTACK_TIME;
  }

  /** Sets off for its place, and answers whether it had to. */
  checkDisAndMove(): boolean {
    if (this._avo.stand) return false;
    const place = this.place();
    const distance = GMath.distance(this.x, this.y, place.x, place.y);
    if (distance <= PLACE_SLACK) return false;
    if (distance > LOST_DISTANCE) this.initPos(place);
    this.speed = Math.min(StaticData.FOLLOW_SPEED_MAX, distance / CATCH_UP_TICKS);
    this.toPoint({ x: Math.trunc(place.x), y: Math.trunc(place.y) });
    return true;
  }

  /** Another player's companion shows the plain look of its slot, whatever it has cast. */
  override skillShow({ st }: HitRecord, target?: BaseAvatarHandler): SkillShow | undefined {
    const show = StaticData.SHIKIGAMI_SKILL_GENRE[this._avo.id];
    if (!st || !show || this.hide || this._avo.master?.is_henshin) return undefined;
    if (target) this.face(target);
    if (show.action) this.setAction(show.action);
    if (target) playSkill(show, this.avatar, target.avatar);
    return show;
  }

  /** It has no poses for being carried. */
  override acrAction(actionId: number, x: number, y: number): boolean {
    const isCarried = super.acrAction(actionId, x, y);
    if (isCarried) this.setAction(AvatarConsts.ACTION_STAND);
    return isCarried;
  }

  /** Nothing hurts a companion, not even thorns. */
  override buffDamage(): void {}

  override dispose(): void {
    if (this.skillai instanceof RobotSkgmSkillAI) this.skillai.dispose();
    super.dispose();
  }

  protected override showEffect(): void {
    const { hide, showeff, showdelay = ENTRY_DELAY } = this._avo;
    if (hide || showeff) this.hideAvatar();
    if (hide || !showeff) return;
    this._onaction = true;
    SkillAction.do(showeff, AvatarConsts.B_B, this.x, this.y);
    this.after(showdelay, () => {
      this.showAvatar();
      this.showComplete();
    });
  }

  private place(): XY {
    const { fixedPlace, owner = this } = this;
    if (fixedPlace && !fixedPlace.relative) return fixedPlace;
    const offset = fixedPlace ?? MapUtils.getPoxByDir(this.ownerDirX, this.ownerDirY);
    // Beside a walking owner, not where he was.
    const { x, y } = owner.pointAhead(CATCH_UP_TICKS);
    return { x: x + offset.x, y: y + offset.y };
  }

  private drawAttack(show: SkillShow, foe: BaseAvatarHandler): void {
    shakeScreen(show);
    if (!showsEffects()) return;
    if (show.attack) SkillAction.action(show, this.avatar, foe.avatar);
    SkillNameAction.do_shikigami(show.title, this.x, this.y - this.avatar.heady - TITLE_LIFT, this._avo.id);
  }

  /** A skill without a title picture is cried out in a bubble. */
  private announce({ temp }: SkillAttackVO, { title }: SkillShow): void {
    if (!this.bubbles) return;
    const sound = rowOf(SkgmType.Slot, this._avo.id)?.p10;
    if (sound) App.sound.playEff(String(sound));
    if (temp && !title) this.bubbles.popSkillName(temp);
  }
}
