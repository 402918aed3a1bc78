import { App } from "@/core/App";
import { StaticData } from "@/core/config/StaticData";
import { AvatarConsts } from "@/world/avatar/AvatarConsts";
import { FigureUtils, HidePart } from "@/world/avatar/FigureUtils";
import type { BattleAvatarView } from "@/world/avatar/views/BattleAvatarView";
import { RoleView } from "@/world/avatar/views/RoleView";
import type { HitRecord, RoleChange } from "@/world/map/protocol";
import { traitsHere } from "@/world/scene/sceneTypes";
import type { FollowController } from "../maps/fightSlots";
import { RolePopAction } from "../pops/RolePopAction";
import type { BattleAvo } from "../records/BattleAvo";
import type { DamageVO } from "../records/DamageVO";
import type { RoleVO } from "../records/RoleVO";
import type { SkillShow } from "../records/skillTables";
import { UnitType } from "../records/UnitType";
import { SkillUtils } from "../skills/SkillUtils";
import { BaseAvatarHandler } from "./BaseAvatarHandler";
import { isMiss, showHurtNumber, showMissNumber } from "./hitNumbers";
import { playSkill } from "./unitEffects";

declare module "@/core/config/StaticData" {
  interface StaticValues {
    /** Pixels per frame, and the reach, for a role whose record names none. */
    ROLE_SPEED: number;
    ROLE_ATTACK_DIS: number;
  }
}

const ALL_PARTS = Object.values(HidePart).reduce((all: number, bit) => all | bit, 0);

/** Another player, who does what the server reports; also the base of every unit that looks like a player. */
export class RoleHandler<Data extends RoleVO = RoleVO> extends BaseAvatarHandler<Data, RoleView> {
  /** Its companions, by slot. */
  readonly shikigamis = new Map<number, BaseAvatarHandler<BattleAvo, BattleAvatarView>>();
  skgmFollows: FollowController | undefined;
  /** The model of its transformation, and the one that a foe has turned it into. */
  protected _morphing: string | undefined;
  /**
   * It fights in a duel, where the player sees each of its skills, and its companions at any display quality. Elsewhere he
   * sees only the skills that concern him.
   */
  isWatched = false;
  private _morphing2: string | undefined;

  constructor(record: Data, isPlayer = false) {
    record.speed ||= StaticData.ROLE_SPEED;
    record.atkdis ||= StaticData.ROLE_ATTACK_DIS;
    record.isPlayer = isPlayer;
    super(record, new RoleView(isPlayer));
    this.updateModel();
  }

  override get isSyn(): boolean {
    return this.type === UnitType.Role && !this._avo.isplayer;
  }

  updateModel(): void {
    const { avatar } = this;
    const shape = this._morphing2 ?? this._morphing;
    avatar.updateData(this._avo);
    FigureUtils.updateAvatar(this._avo, avatar, shape ? ALL_PARTS : 0);
    if (shape) avatar.updatePart(shape);
  }

  /** Takes over what has changed of the role, but not its place. */
  updateModelByVo({ attr, x: _x, y: _y, ...changes }: RoleChange): void {
    Object.assign(this._avo, changes);
    if (attr) this._avo.attr.toBaseAttr(attr);
    this.updateModel();
  }

  buffTransform(model = this._avo.morph): void {
    this._morphing = model;
    this.updateModel();
  }

  transformOver(): void {
    this._morphing = undefined;
    this.updateModel();
  }

  buffChangeAvatar(model?: string): void {
    this._morphing2 = model || undefined;
    this.updateModel();
  }

  changeAvatarOver(): void {
    this.buffChangeAvatar();
  }

  summonSkgmStart(slot: number): void {
    this.skgmFollows?.summonSkgmStart(slot);
  }

  summonSkgmOver(slot: number): void {
    this.skgmFollows?.summonSkgmOver(slot);
  }

  override skillShow({ st }: HitRecord, target?: BaseAvatarHandler): SkillShow | undefined {
    const show = st && !this._die ? this.showOf(st) : undefined;
    if (!show) return undefined;
    if (target) this.face(target);
    if (show.action) this.setAction(show.action);
    if (target && this.drawsSkillOn(target)) playSkill(show, this.avatar, target.avatar);
    return show;
  }

  override showDamage(hit: DamageVO): void {
    if (this.type === UnitType.Robot) super.showDamage(hit);
    else this.showHpNum(hit);
  }

  showHpNum(hit: DamageVO): void {
    if (traitsHere().crowded && !this.drawsSkillOn(this)) return;
    if (isMiss(hit)) showMissNumber(hit, this, this._selectedFoe);
    else showHurtNumber(hit, this, this._selectedFoe);
  }

  /** A role lies where it fell until it is revived or leaves. */
  override die(): void {
    super.die();
    this.setAction(AvatarConsts.ACTION_DIE);
  }

  override dieEffect(): void {
    this.onFall?.();
  }

  /** Stands the role up again, unhurt unless told otherwise. */
  revive(left = this._avo.attr.t_hp): void {
    if (this._die) this.setAction(AvatarConsts.ACTION_STAND);
    this._die = false;
    this.updateHp(left);
  }

  /** Takes the life that the server names, and falls or rises with it. */
  setLife(left: number): void {
    this.revive(left);
    if (left <= 0) this.die();
  }

  chatPop(text: string): void {
    if (text) this.bubbles.popChatMsg(text);
  }

  popEmoticon(emoticon: number): void {
    this.bubbles.popEmoticonMsg(emoticon);
  }

  private get bubbles(): RolePopAction {
    const bubbles =
      this._popAction instanceof RolePopAction ? this._popAction : RolePopAction.create(this.avatar, this._avo);
    this._popAction = bubbles;
    return bubbles;
  }

  protected showOf(skillId: number): SkillShow | undefined {
    return SkillUtils.getOtherSkillData(skillId);
  }

  protected drawsSkillOn(target: BaseAvatarHandler): boolean {
    return this.showSkill && (this.isWatched || App.player.playerHandler.isPlaySkillEff(target, false));
  }
}
