import { App } from "@/core/App";
import { StaticData } from "@/core/config/StaticData";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { SoundIds } from "@/core/sound/SoundIds";
import { GMath, type XY } from "@/core/utils/GMath";
import { existing, singleton } from "@/core/utils/singleton";
import { AvatarConsts } from "@/world/avatar/AvatarConsts";
import { BattleAvatarView } from "@/world/avatar/views/BattleAvatarView";
import { CameraTarget } from "@/world/camera/CameraTarget";
import { SceneType } from "@/world/map/rules";
import type { ScenePlayer } from "@/world/scene/MapController";
import { ActionId } from "../actions/ActionId";
import { shakeScreen } from "../actions/shakeScreen";
import { numberRoom } from "../damage/numberRoom";
import { SkillWarningView } from "../hud/SkillWarningView";
import { MapMsgProxy } from "../maps/MapMsgProxy";
import { NodeVO } from "../maps/NodeVO";
import type { AttackVO } from "../records/AttackVO";
import type { WayPoint } from "../records/BattleAvo";
import type { SkillAttackVO } from "../records/SkillAttackVO";
import { SkillType } from "../records/SkillType";
import { UnitType } from "../records/UnitType";
import { SkillAction } from "../visuals/SkillAction";
import { SkillNameAction } from "../visuals/SkillNameAction";
import { type BaseAvatarHandler, UnitStatus } from "./BaseAvatarHandler";
import { RoleHandler } from "./RoleHandler";
import { showsEffects } from "./unitEffects";

declare module "@/core/events/GEvent" {
  interface GameEvents {
    /** The player strikes a blow: a plain one unless there is a skill. */
    SELF_ATTACK: [skill: SkillAttackVO | undefined];
  }
}

/** The `actType` of an attack whose action is stretched until the next one. */
const LASTING_ACTION = 1;
/** A skill's name starts above the name plate. */
const TITLE_LIFT = 50;
const PICKUP_TIME = 300;
const VOICES: Readonly<Record<string, string>> = {
  [AvatarConsts.ACTION_ATTACK_I]: SoundIds.role_common,
  [AvatarConsts.ACTION_ATTACK_II]: SoundIds.role_common2,
};
const LOOK_CHANGES = [
  GEvent.INIT_PLAYER_INFO,
  GEvent.NAME_CHANGE,
  GEvent.PLAYER_MODEL_CHANGE,
  GEvent.WEAR_APPELL_CHANGE,
  // The name goes with the rebirth.
  GEvent.REVOLVELIFE_UPDATE,
];

/** The player's own unit. There is one for the whole game: each scene takes it with `enter` and resets it by `dispose`. */
export class PlayerHandler extends RoleHandler implements ScenePlayer {
  private _actionOverHandler: (() => void) | undefined;
  /** Where it last opened a fight. */
  private _prePoint: XY | undefined;
  private readonly _cameraTarget = new CameraTarget();

  constructor() {
    super(App.player.playerBattleVo, true);
    numberRoom.hero = this;
    for (const event of LOOK_CHANGES) DispatcherManager.addListener(event, this.updateModel, this);
  }

  static get instance(): PlayerHandler {
    return singleton(PlayerHandler);
  }

  /** Joins a new map, unhurt. The callback runs after each attack, walk and wait. */
  enter(onActionEnd: () => void): this {
    this._actionOverHandler = onActionEnd;
    // Some maps change what its name plate shows.
    this.updateModel();
    this.resetBuff();
    this.showAvatar();
    this.start();
    return this;
  }

  /** Back to full life and no buffs, as outside a special fight. */
  resetBuff(): void {
    this.bruises.recycle();
    this.revive();
    this._avo.attr.init();
    this.updateHp();
  }

  /** Gathers the drops: from where it stands, or by walking to them. */
  pickup(point?: XY): void {
    if (point) this.toPoint({ x: point.x, y: point.y });
    else this.waitNextAction(PICKUP_TIME);
  }

  override attack(foe: BaseAvatarHandler): AttackVO | undefined {
    if (this._die) return undefined;
    const attack = this._avo.is_dizzy ? undefined : this.chooseAttack();
    if (!attack) {
      this.waitNextAction();
      return undefined;
    }
    const show = attack.skillaction ?? {};
    const interval = this.getAtkfre(show);
    this.swingAt(foe, show.action, interval);
    if (show.actType === LASTING_ACTION) this.avatar.stretchAction(interval);
    const voice = VOICES[show.action ?? ""];
    if (voice) App.sound.playEff(voice);
    if (showsEffects()) this.drawAttack(attack, foe);
    shakeScreen(show);
    this.launch(attack, foe);
    DispatcherManager.dispatch(GEvent.SELF_ATTACK, attack.skill);
    if (App.scene.isStand()) this.startFlow();
    else this.stopFlow();
    return attack;
  }

  /** Of the fights of others, only those that concern the player are drawn with effects. */
  isPlaySkillEff(target: BaseAvatarHandler, isOwnAttack: boolean): boolean {
    return isOwnAttack || target === this || target === this._selectedFoe;
  }

  /** Points the camera between the player and a boss or a robot, and otherwise at the player. */
  cameraHalf(foe = this._selectedFoe): void {
    if (!foe || !isWorthFraming(foe)) {
      this.cameraThis();
      return;
    }
    this._cameraTarget.role = this;
    this._cameraTarget.foe = foe;
    this._cameraTarget.start();
    App.camera.target = this._cameraTarget;
    App.camera.tween = true;
  }

  cameraThis(): void {
    this._cameraTarget.dispose();
    App.camera.glideTo(this);
  }

  override dispose(): void {
    this._actionOverHandler = this._prePoint = this.onFall = undefined;
    this.wait();
    this.nodeEnd();
    this.cameraThis();
    this.resetBuff();
    this.stopFlow();
    this.marks.clear();
    this._popAction?.dispose();
    this._popAction = undefined;
    this.avatar.scale = StaticData.AVATAR_SCALE;
    this.hideAvatar();
    this.stop();
    this.disposeFollow();
  }

  disposeFollow(): void {
    this.skgmFollows?.dispose();
    this.skgmFollows = undefined;
  }

  protected override computePaths(points: readonly WayPoint[]): void {
    const route = points.map(scatter).map((point) => (this._morphing ? { a: ActionId.Flash, ...point } : point));
    if (App.scene.isMapMoveSys()) MapMsgProxy.roleMove(this._avo.id, route);
    this._status = UnitStatus.Idle;
    super.computePaths(route);
  }

  protected override actionOver(): void {
    super.actionOver();
    this._actionOverHandler?.();
  }

  /** His companions have foes of their own, but come along when he turns from one that lives. */
  protected override foeChanged(previous: BaseAvatarHandler | undefined): void {
    if (previous && !previous.unAtk) for (const unit of this.shikigamis.values()) unit.selectedFoe = undefined;
    markAsTarget(previous, false);
    markAsTarget(this._selectedFoe, true);
    // Later blows clear the mark of a skill only while he fights the boss that strikes them.
    existing(SkillWarningView)?.hide();
    this.cameraHalf();
  }

  private chooseAttack(): AttackVO | undefined {
    const opened = this._prePoint;
    const hasMoved = !opened || GMath.distance(opened.x, opened.y, this.x, this.y) - 1 > StaticData.ROLE_ATTACK_DIS;
    if (!hasMoved || App.scene.sceneType === SceneType.Newbie) return App.skillai.getSkillAttack(this.data);
    this._prePoint = { x: this.x, y: this.y };
    return App.skillai.getFirstAttack(this.data);
  }

  private drawAttack({ skill, skillaction: show }: AttackVO, foe: BaseAvatarHandler): void {
    if (!show) return;
    if (show.attack) {
      SkillAction.action(show, this.avatar, foe.avatar);
      const sound = skill?.asSType(SkillType.Inlaid) && skill.temp?.modul;
      if (sound) App.sound.playEff(sound);
    }
    // A bust bears the name.
    if (show.bust) SkillNameAction.bust(show.bust);
    else if (show.title) SkillNameAction.do(show.title, this.x, this.y - this.avatar.heady - TITLE_LIFT);
  }

  /** Where the player fights from one spot, he does it hovering. */
  private startFlow(): void {
    this.avatar.hovers = true;
  }

  private stopFlow(): void {
    this.avatar.hovers = false;
  }
}

function scatter(point: WayPoint): WayPoint {
  const { x, y, r } = point;
  return r ? { x: Math.floor(x + GMath.random(-r, r)), y: Math.floor(y + GMath.random(-r, r)) } : point;
}

export function isWorthFraming({ data, isDie }: BaseAvatarHandler): boolean {
  if (isDie || (data instanceof NodeVO && data.filterCamera)) return false;
  return data.type === UnitType.Robot || (data.type === UnitType.Node && data.isboss);
}

function markAsTarget(unit: BaseAvatarHandler | undefined, selected: boolean): void {
  if (unit?.avatar instanceof BattleAvatarView) unit.avatar.selected = selected;
}
