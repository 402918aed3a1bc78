import { StaticData } from "@/core/config/StaticData";
import { ClockManager } from "@/core/time/ClockManager";
import { Image, random, Tween } from "@/engine";
import type { Direction } from "@/world/avatar/AvatarConsts";
import { MapChatPop } from "@/world/chat/MapChatPop";
import { AttackVO } from "../records/AttackVO";
import type { DamageVO } from "../records/DamageVO";
import type { RoleVO } from "../records/RoleVO";
import type { SkillShow } from "../records/skillTables";
import { RoleHandler } from "./RoleHandler";
import { playHitEffect } from "./unitEffects";

declare module "@/core/config/StaticData" {
  interface StaticValues {
    /** The attacks of roles, and of bosses, in the grid wars. */
    SKILL_PVP: readonly SkillShow[];
    MONSTER_SKILL_PVP: readonly SkillShow[];
  }
}

const GRID_ATTACK = 3;
const FADE_IN_TIME = 200;
const MOVE_TIME = 300;
const ENTRY_DISTANCE = 75;
const BUBBLE = { height: 100, time: 1500 };
const FOOT_CIRCLE = { source: "map_json.map_foot_circle_png", x: -80, y: -100 };

/** A unit of the guilds' grid wars: it can be tapped, and acts out the fights that the server has decided. */
export class GridHandler extends RoleHandler {
  isBoss = false;
  private footCircle: Image | undefined;

  constructor(record: RoleVO) {
    super(record);
    this.avatar.touchEnabled = true;
  }

  initDirection(direction: Direction): void {
    this.avatar.direction8 = direction;
  }

  /** Shows the role's transformed form, for as long as it stays. */
  transform(): void {
    this.buffTransform();
  }

  /** Shows a hit when the blow of this attack lands. */
  playBruise(show: SkillShow, hit: DamageVO): void {
    hit.show_eff = true;
    hit.atkvo = Object.assign(new AttackVO(), { skillaction: show });
    const land = () => {
      playHitEffect(show.bruise, this.avatar);
      this.showDamage(hit);
    };
    ClockManager.setTimeout(land, this.avatar, show.bruiseDelay ?? 0);
  }

  enterScene(delay: number): void {
    this.avatar.alpha = 0;
    Tween.get(this.avatar).wait(delay).to({ alpha: 1 }, FADE_IN_TIME);
  }

  enterScene2(fromAbove = false): void {
    const { y } = this;
    this.avatar.set({ alpha: 0, y: y + (fromAbove ? -ENTRY_DISTANCE : ENTRY_DISTANCE) });
    Tween.get(this.avatar).to({ alpha: 1, y }, MOVE_TIME);
  }

  quit(): void {
    Tween.get(this.avatar)
      .to({ alpha: 0 }, MOVE_TIME)
      .call(() => this.dispose());
  }

  addFootCircle(): void {
    this.footCircle ??= this.avatar.addChildAt(new Image().set(FOOT_CIRCLE), 0);
  }

  delFootCircle(): void {
    this.footCircle?.dispose();
    this.footCircle = undefined;
  }

  override chatPop(text: string): void {
    if (!text) return;
    const bubble = new MapChatPop();
    bubble.preData(text);
    bubble.set({ x: Math.floor(this.x), y: Math.floor(this.y) - BUBBLE.height });
    bubble.show(BUBBLE.time);
  }

  /** The sides keep facing each other, whoever is struck. */
  override face(): void {}

  protected override showOf(): SkillShow | undefined {
    const bossAttack = this.isBoss ? random.pick(StaticData.MONSTER_SKILL_PVP) : undefined;
    return bossAttack ?? StaticData.SKILL_PVP[GRID_ATTACK];
  }

  protected override drawsSkillOn(): boolean {
    return this.showSkill;
  }
}
