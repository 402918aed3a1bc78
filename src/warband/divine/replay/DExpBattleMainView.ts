/*
 * Replays a fight that is already decided. The log is turned round by round into a queue of
 * stages; each stage starts its animation and answers its length, and a timer then starts the
 * next. Charges and skills end up in hurt, which keeps the running life, lets a number fly and
 * updates the bars. The playback ends when the rounds run out, a side reaches 0 or the player
 * skips; the result is then taken from the log, not from the running life. Timers and the paused
 * map fight are tied to the view's own life.
 */
import { App } from "@/core/App";
import { TemplateManager } from "@/core/config/TemplateManager";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { Layer, LayerMode } from "@/core/ui/layers/Layer";
import { PopUI } from "@/core/ui/views/PopUI";
import { type DisplayObject, type PartsOf, Tween, ticker } from "@/engine";
import { AvatarConsts } from "@/world/avatar/AvatarConsts";
import { FigureBattleView } from "@/world/avatar/figures/FigureBattleView";
import { MiniSkgmBattleItem } from "@/world/avatar/figures/MiniSkgmBattleItem";
import { areaScenery, readAvatar } from "../divineArt";
import { miniSkill } from "../miniGame";
import { getDivineStype } from "../positions";
import type { BattleLog, BattleRound, BattleSide, SkillCast, SkillEffect } from "../protocol";
import { CLASH_MS, HOME_MS, STRIKE_MS } from "./ChargingGroup";
import { battleSkin } from "./DExpBattleMainView.skin";
import { Blow, FlyingNumber } from "./FlyingNumber";
import { legionFighters } from "./legionFighters";
import { type Charge, chargeOf, inTwoWaves, pursuitOf, sumOfEffects } from "./rounds";

/** Where the fighters stand; the strongest takes the last. */
const PLACES: readonly [x: number, y: number][] = [
  [86, -2],
  [32, 26],
  [0, 59],
  [162, -5],
  [123, 35],
  [76, 74],
  [40, 101],
  [220, 45],
  [184, 80],
  [152, 110],
];
/**
 * Measured within the boss's group, so the figure moves along when the group charges.
 */
const BOSS_FEET = { x: 100, y: 155 } as const;
const FIGHTER_SCALE = 1.25;
const FALL_MS = 500;
/** Over which point of a side its numbers fly, and its effects play. */
const HEART = { x: 110, y: 70 } as const;
const PHANTOM_PLACE = { x: 110, y: 150 } as const;

const ROUND_MS = 600;
const EXTRA_MS = 30;
/**
 * The times all count from the start of the stage: grown at 400 ms, blows at 600 and 1200, gone at
 * 1600. Keep endMs the largest, as it is also the length of the stage.
 */
const PHANTOM = {
  from: 0.5,
  scale: 1.5,
  growMs: 400,
  firstMs: 600,
  secondMs: 1200,
  endMs: 1600,
  speechMs: 1200,
} as const;
const PHANTOM_HIT = "hit_thunder";
const COMPANIONS_MS = 1500;
const BOSS_SKILL_MS = 500;

/** Shows something, and answers how long it takes. */
type Stage = () => number;

/** Plays a fight with a boss as the server has told it. */
export class DExpBattleMainView extends PopUI<PartsOf<typeof battleSkin>> {
  private eventId = 0;
  private log: BattleLog | undefined;
  /** The key of the boss's side, and the life of both. */
  private foeKey = "";
  /**
   * The life shown at the moment, by side key. It starts from the log and is changed by hurt
   * alone.
   */
  private readonly life: Record<string, number> = {};
  private roundIndex = 0;
  /**
   * What is still to be shown of the current round; next takes from the front.
   */
  private stages: Stage[] = [];
  /**
   * Once true, it stays so: it stops the queue and makes hurt and battleEnd do nothing.
   */
  private isResult = false;

  constructor() {
    super("DExpBattleMainView", battleSkin);
  }

  /**
   * The id is needed by initData, for the boss's looks and for the event sent on closing.
   */
  override preData(eventId: number): void {
    this.eventId = eventId;
  }

  /** A tap beside the fighters does not end it. */
  override show(): void {
    App.layer.addToLayer(this, Layer.Popups, LayerMode.Cover);
  }

  protected override initEvent(): void {
    // Skipping leads to the result panel, while the button on that panel closes the view.
    this.onTap(this.parts.jumpBtn, this.battleEnd);
    this.onTap(this.parts.okBtn, this.dispose);
  }

  protected override initData(): void {
    const log = App.dem.battleData;
    // The log names just the player's side, so the boss's is the first key that differs from it.
    const foeKey = Object.keys(log?.lvs ?? {}).find((key) => key !== log?.self);
    const [own, foe] = [log?.lvs[log.self], log?.lvs[foeKey ?? ""]];
    // Without both sides there is nothing to play. The view closes before the map fight is stopped
    // or a reward announced.
    if (!log || !foeKey || !own || !foe) {
      this.dispose();
      return;
    }
    this.log = log;
    // Registered now but run when the view closes, so the reward flies after the player has seen
    // the result.
    if (log.nhp === 0) this.own(() => DispatcherManager.dispatch(GEvent.DEXP_AWARD_FLY, this.eventId));
    this.foeKey = foeKey;
    this.initHp(own, foe);
    this.initSkgmList();
    this.initBoss();
    this.pauseMapFight();
    this.next();
  }

  private pauseMapFight(): void {
    const { playerHandler } = App.player;
    playerHandler.stop();
    // Tied to closing, so the map fight goes on again however the view ends.
    this.own(() => playerHandler.start());
  }

  private initHp(own: BattleSide, foe: BattleSide): void {
    // Starts from now, not from hp: a side may enter the fight already hurt.
    Object.assign(this.life, { [this.log?.self ?? ""]: own.now, [this.foeKey]: foe.now });
    this.parts.hpView.setData(own, foe);
  }

  private initSkgmList(): void {
    for (const [index, fighter] of legionFighters(PLACES.length).entries()) {
      const [x, y] = PLACES[index] ?? [0, 0];
      const item = this.parts.ownGroup.addChild(new MiniSkgmBattleItem().set({ x, y }));
      item.setData({ ...fighter, scale: FIGHTER_SCALE, direct: AvatarConsts.R_T });
    }
  }

  private initBoss(): void {
    const { avatar, index = 0 } = TemplateManager.getTriggEventTempById(this.eventId) ?? {};
    const { model, scale } = readAvatar(avatar);
    // The area is read from the event's position: 2003001 gives area 2.
    this.parts.bgImg.source = areaScenery(getDivineStype(index));
    const figure = this.parts.foeGroup.addChild(new FigureBattleView().set({ ...BOSS_FEET, scale }));
    figure.direction8 = AvatarConsts.L_B;
    figure.updatePart(model, AvatarConsts.PART_BODY);
    figure.setAction(AvatarConsts.ACTION_STAND);
  }

  // The course of the fight

  private next(): void {
    // A timer set before a skip can still fire; it ends here.
    if (this.isResult) return;
    // An empty queue asks for the next round, and without one the fight is over.
    if (this.stages.length === 0 && !this.roundStart()) {
      this.battleEnd();
      return;
    }
    const stage = this.stages.shift();
    // The stage runs at once, and its answer is the wait before the next one. A stage that answers
    // less than it takes would overlap its successor.
    if (stage) this.later(stage(), () => this.next());
  }

  private roundStart(): boolean {
    // The index is raised here, so the number passed on below counts from 1 for the first round.
    const round = this.log?.logs.round[this.roundIndex++];
    if (round) this.stages = this.stagesOf(round, this.roundIndex);
    return round !== undefined;
  }

  /**
   * Parts that the round lacks get no stage. A round with a phantom's skill and a clash of both
   * sides takes 600 + 1600 + 1430 = 3630 ms. The pursuit comes after the clash because its blow
   * follows the return home.
   */
  private stagesOf(round: BattleRound, number: number): Stage[] {
    const { _as, _pg, _sk = [], _bs, _x_lv, _a_dmg } = round;
    return [
      () => this.showRound(number),
      ...(_as ? [() => this.showTeamSkills([_as])] : []),
      ...(_pg ? [() => this.showPhdGodSkill(_pg)] : []),
      ...(_sk.length > 0 ? [() => this.showTeamSkills(_sk)] : []),
      ...(_bs ? [() => this.showBossRoundSkill(_bs)] : []),
      ...(_x_lv ? [() => this.goClash(round)] : []),
      ...(_x_lv && _a_dmg ? [() => this.charge(_x_lv, pursuitOf(round), true)] : []),
    ];
  }

  private showRound(number: number): number {
    this.parts.hpView.parts.roundView.show(number);
    return ROUND_MS;
  }

  /** Both sides charge at once, and the faster strikes first; whoever has fallen stays. */
  private goClash(round: BattleRound): number {
    this.parts.skillTxt.text = "";
    const first = round._x_lv ?? this.ownKey;
    // The faster side stays first, so its charge starts first. If its blow brings the other to 0,
    // the fight is over and hurt ignores the answer.
    const sides = [first, this.otherOf(first)].filter((side) => chargeOf(round, side).hit > 0);
    // A single charging side goes the longer way to its strike point. With no side left the answer
    // is 0, and the queue moves on without a wait.
    return Math.max(0, ...sides.map((side) => this.charge(side, chargeOf(round, side), sides.length === 1)));
  }

  private charge(side: string, { hit, extra, effects }: Charge, isAlone: boolean): number {
    const other = this.otherOf(side);
    // The blow lands on arrival, not at the start; the group then goes home by itself.
    this.groupOf(side).charge(isAlone, () => {
      this.hurt(other, hit, Blow.Charge);
      this.later(EXTRA_MS, () => this.hurt(other, extra, Blow.Extra));
      this.apply(effects, Blow.Effect);
    });
    // Way there, way home and the delayed extra number: 600 + 800 + 30 = 1430 ms in a clash, 800 +
    // 800 + 30 = 1630 ms alone.
    return (isAlone ? STRIKE_MS : CLASH_MS) + HOME_MS + EXTRA_MS;
  }

  // The skills

  /** The phantom god grows up over the legion, and strikes twice. */
  private showPhdGodSkill({ _bf, _eff }: SkillCast): number {
    const { ownGroup, effectLayer, phantomTip } = this.parts;
    // The figure lies in the effect layer, so the legion's position is added: 74 + 110 = 184 and
    // 674 + 150 = 824 at home.
    const place = { x: ownGroup.x + PHANTOM_PLACE.x, y: ownGroup.y + PHANTOM_PLACE.y };
    const figure = effectLayer.addChild(new FigureBattleView().set({ ...place, scale: PHANTOM.from, alpha: 0.4 }));
    figure.direction8 = AvatarConsts.R_R;
    // For a phantom god the skill's effect field holds the model of its figure, not a burst.
    figure.updatePart(this.announce(_bf) ?? "", AvatarConsts.PART_BODY);
    figure.setAction(AvatarConsts.ACTION_STAND);
    Tween.get<FigureBattleView>(figure)
      .to({ scale: PHANTOM.scale, alpha: 1 }, PHANTOM.growMs)
      .call(() => {
        figure.setAction(AvatarConsts.ACTION_ATTACK_I);
        phantomTip.show(Language.getString("dexp_42_310"), PHANTOM.speechMs);
      });
    const [first, second] = inTwoWaves(_eff);
    for (const [ms, wave] of [
      [PHANTOM.firstMs, first],
      [PHANTOM.secondMs, second],
    ] as const) {
      // Each blow shows a burst on the boss, but its wave may also change the player's own side.
      this.later(ms, () => {
        this.burst(this.foeKey, PHANTOM_HIT);
        this.apply(wave, Blow.Skill);
      });
    }
    this.later(PHANTOM.endMs, () => figure.dispose());
    return PHANTOM.endMs;
  }

  private showTeamSkills(casts: readonly SkillCast[]): number {
    // Only the first cast is named and gets a burst, on the side of its first effect or on the
    // boss if it has none.
    for (const { _bf, _eff } of casts.slice(0, 1)) this.burst(_eff[0]?._t ?? this.foeKey, this.announce(_bf));
    // The effects of all casts go in together, so each side gets one number for its loss and one
    // for its gain.
    this.apply(
      casts.flatMap(({ _eff }) => _eff),
      Blow.Effect,
    );
    return COMPANIONS_MS;
  }

  private showBossRoundSkill({ _bf, _eff }: SkillCast): number {
    this.burst(this.ownKey, this.announce(_bf));
    this.apply(_eff, Blow.Skill);
    return BOSS_SKILL_MS;
  }

  /** Names the skill, and answers what it looks like. */
  private announce(skillId: number): string | undefined {
    // An unknown skill clears the name and answers undefined, for which burst shows nothing.
    const skill = miniSkill(skillId);
    this.parts.skillTxt.text = skill?.name ?? "";
    return skill?.ani_effect;
  }

  // What it does to the sides

  private apply(effects: readonly SkillEffect[], style: (typeof Blow)[keyof typeof Blow]): void {
    for (const side of [this.ownKey, this.foeKey]) {
      const { lost, regained } = sumOfEffects(effects, side);
      // Healing comes before the loss. A side with 50 life that regains 30 and loses 70 ends at
      // 10; the other way round it would touch 0 and end the fight.
      this.hurt(side, -regained, Blow.Heal);
      this.hurt(side, lost, style);
    }
  }

  /** Below 0, the side regains life. */
  private hurt(side: string, damage: number, style: (typeof Blow)[keyof typeof Blow]): void {
    // A blow of 0 shows no number, and blows still under way when the result appears must not
    // change the final bars.
    if (damage === 0 || this.isResult) return;
    // The group's position at this moment, so numbers follow a side that is in the middle of a
    // charge.
    const { x, y } = this.groupOf(side);
    const place = { x: x + HEART.x, y: y + HEART.y };
    this.parts.effectLayer.addChild(new FlyingNumber(style, Math.abs(damage), place));
    const left = Math.max(0, (this.life[side] ?? 0) - damage);
    this.life[side] = left;
    this.parts.hpView.updateHp(this.life[this.ownKey] ?? 0, this.life[this.foeKey] ?? 0);
    // A side at 0 ends the playback at once, even with stages or rounds left in the queue.
    if (left === 0) this.battleEnd();
  }

  private battleEnd(): void {
    // Reached by skipping, by a fallen side and by the last round; the flag lets just the first of
    // them through.
    if (this.isResult || !this.log) return;
    this.isResult = true;
    const { nhp, lvs } = this.log;
    const { hpView, jumpBtn, winImg, loseImg, resultTxt, resultGroup, foeGroup } = this.parts;
    // The player may have left out how it came to that.
    hpView.updateHp(lvs[this.ownKey]?.left ?? 0, lvs[this.foeKey]?.left ?? 0);
    // The boss fades only when the log says that it has fallen, whatever the running life showed.
    if (nhp === 0) Tween.get<DisplayObject>(foeGroup).to({ alpha: 0 }, FALL_MS);
    winImg.visible = nhp === 0;
    loseImg.visible = nhp > 0;
    // The log counts in per mille and the text gets per cent: 345 becomes 34.5.
    resultTxt.text = Language.getString(nhp === 0 ? "dexp_won_text" : "dexp_over_text", nhp / 10);
    this.parts.skillTxt.text = "";
    jumpBtn.visible = false;
    resultGroup.visible = true;
  }

  private burst(side: string, key: string | undefined): void {
    const { x, y } = this.groupOf(side);
    if (key) this.parts.effectLayer.addChild(App.uiEffFactory.getBurst(key, x + HEART.x, y + HEART.y));
  }

  private get ownKey(): string {
    return this.log?.self ?? "";
  }

  private otherOf(side: string): string {
    // With two sides, whatever is not the player's key counts as the boss's.
    return side === this.ownKey ? this.foeKey : this.ownKey;
  }

  private groupOf(side: string) {
    return side === this.ownKey ? this.parts.ownGroup : this.parts.foeGroup;
  }

  private later(ms: number, job: () => void): void {
    // Tied to the view, so a timer still waiting when it closes can't touch parts that are gone.
    this.own(ticker.after(ms, job));
  }
}
