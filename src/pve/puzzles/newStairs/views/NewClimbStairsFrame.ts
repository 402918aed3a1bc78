/*
 * Runs a sub-chapter as a drag-and-drop fight up a tower. preData picks the table row, startAgain
 * resets level and power, and buildLevel sets up the floors of one level. A drop on a floor leads
 * through fight to die or takeFloor, and the last floor of a level to endLevel, which builds the
 * next level or reports the sub-chapter and closes. The steps share cap, floors, ownFloors and
 * isFighting, and settle brings the figures back in line with them after each change.
 */
import { closeWithActivity } from "@/activity/frame/closeWithActivity";
import { showTimeLeft } from "@/activity/tiers/showTimeLeft";
import { RevivalView2 } from "@/battle/results/views/RevivalView";
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { SoundIds } from "@/core/sound/SoundIds";
import { Language } from "@/core/text/Language";
import { Alert } from "@/core/ui/Alert";
import { BaseFrame } from "@/core/ui/views/BaseFrame";
import { Ease, type Image, image, type PartsOf, type PointerTouch, Tween } from "@/engine";
import { EffectData } from "@/widgets/effects/EffectData";
import { LoopingEffect } from "@/widgets/effects/LoopingEffect";
import { SuccessTips } from "@/widgets/effects/SuccessTips";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { AvatarConsts } from "@/world/avatar/AvatarConsts";
import { announceStage } from "../../views/announceStage";
import { PowerFigure } from "../../views/PowerFigure";
import { finishedCount, finishSubChapter, towerScenery } from "../newStairs";
import { levelsOf, type SubChapter, type SubChapterRow, subChapterRow } from "../rules";
import { newClimbSkin } from "./NewClimbStairsFrame.skin";
import { FLOOR, NewClimbStairsItem, STAND } from "./NewClimbStairsItem";

const ROLE = { head: 82, scale: 0.7, grip: 90 } as const;
const TOWER_X = 286;
const OWN = { x: 10, width: 190, height: 46 } as const;
/**
 * A won floor is taken 700 + 500 = 1200 ms after the drop; a lost fight turns to death after the
 * first 700.
 */
const FIGHT_MS = 700;
const SETTLE_MS = 500;
const FALL_MS = 300;
const NEXT_LEVEL_MS = 1000;
const LAST_LEVEL_MS = 2000;
const DEATH_SECONDS = 5;
/** Shows a newcomer how to drag the role to the lowest floor. */
const GUIDE = { from: 130, to: 338, lift: 40, ms: 1500 } as const;

/**
 * A tower of monsters, onto whose floors the player drags the role. Each floor that is won joins the player's own tower,
 * and its monster's power the role's. A death starts the sub-chapter again.
 */
export class NewClimbStairsFrame extends BaseFrame<PartsOf<typeof newClimbSkin>> {
  /** What the way back leads to. */
  openParams: readonly unknown[] = [];
  private readonly role = new PowerFigure(ROLE.head, ROLE.scale).dress().set({ name: "role", includeInLayout: false });
  /** It points to the right. */
  private readonly guideEff = new LoopingEffect().set({ name: "guideEff", scaleX: -1, includeInLayout: false });
  private place: SubChapter = { chapter: 1, stype: 1 };
  private row: SubChapterRow | undefined;
  private level = 0;
  /**
   * The role's true power, which the figure only displays. It is carried from level to level, and
   * startAgain alone sets it back to the row's power.
   */
  private cap = 0;
  private floors: NewClimbStairsItem[] = [];
  private ownFloors: Image[] = [];
  /**
   * Keeps the role from being gripped. It stays true through a death and the pause after a level
   * too, until settle clears it.
   */
  private isFighting = false;
  /** The finger that drags the role, by its `touchId`. */
  private finger: number | undefined;

  constructor(id: string) {
    super(id, newClimbSkin);
  }

  /**
   * Must run before initData, since startAgain and buildLevel take the row and the place from
   * here.
   */
  override preData(place: SubChapter): void {
    this.place = place;
    this.row = subChapterRow(place);
    this.openParams = [place];
    this.parts.frameGroup.changeSkin(towerScenery(place.chapter));
  }

  protected override initEvent(): void {
    const { field, frameGroup } = this.parts;
    frameGroup.confirmClose = (leave) => {
      // Asks only when there is something to lose. The level has to be tested as well, because
      // ownFloors is emptied at the start of each level.
      if (this.level === 0 && this.ownFloors.length === 0) leave();
      else Alert.show(Language.getString("newclimb_leave"), { confirm: leave });
    };
    closeWithActivity(this, App.funny.getNewClimbStairsVo);
    this.role.touchEnabled = true;
    field.touchThrough = false;
    this.addEnginEvent(this.role, "touchBegin", this.grip);
    if (!this.stage) return;
    // Moves and releases are heard on the stage, so a drag goes on when the finger slips off the
    // role.
    this.addEnginEvent(this.stage, "touchMove", this.drag);
    this.addEnginEvent(this.stage, "touchEnd", this.drop);
  }

  protected override initData(): void {
    showTimeLeft(this.parts.timeLab, App.funny.getNewClimbStairsVo());
    this.startAgain();
    if (finishedCount() === 0) this.guide();
  }

  private guide(): void {
    const { guideEff } = this;
    this.parts.ground.addChild(guideEff).set({ y: -GUIDE.lift, key: EffectData.task_complete });
    Tween.get<LoopingEffect>(guideEff, { loop: true })
      .set({ x: GUIDE.from })
      .to({ x: GUIDE.to }, GUIDE.ms, Ease.cubicOut);
  }

  private startAgain(): void {
    this.level = 0;
    this.cap = this.row?.power ?? 0;
    this.buildLevel();
  }

  private buildLevel(): void {
    const { ground, levelTxt } = this.parts;
    const { row, place, level } = this;
    if (!row) return;
    // One list of powers for each level: "12 3 26|9 54 106" gives two levels of three floors.
    const levels = levelsOf(row);
    for (const floor of [...this.floors, ...this.ownFloors]) floor.dispose();
    this.ownFloors = [];
    this.floors = (levels[level] ?? []).map((cap, index, { length }) => {
      const isTop = index === length - 1;
      // Foes are taken in turn below the top: with two models, four floors get the first, the
      // second, the first and the boss. An empty list gives the boss's model throughout.
      const model = isTop ? row.bossModel : (row.foes[index % row.foes.length] ?? row.bossModel);
      const floor = new NewClimbStairsItem(cap, model, isTop);
      TweenPlugin.showListItemTween(floor, index);
      return ground.addChild(floor.set({ x: TOWER_X, y: this.floorY(index), includeInLayout: false }));
    });
    // Added after the floors, so that the role is drawn in front of them.
    ground.addChild(this.role);
    levelTxt.text = Language.getString("newclimb_level", place.chapter, place.stype, level + 1, levels.length);
    this.settle();
  }

  private floorY(index: number): number {
    return -(index + 1) * FLOOR.height;
  }

  /** The role waits on top of its own tower. */
  private settle(): void {
    const { role, cap, floors, ownFloors } = this;
    // A tween still at work would move the role, or run its next step, after it has been put back.
    Tween.removeTweens(role);
    role.set({ x: OWN.x + OWN.width / 2, y: -ownFloors.length * OWN.height, power: cap, alpha: 1 });
    role.act(AvatarConsts.ACTION_STAND);
    // Uses the same comparison as fight, so an equal foe is not marked: it can be beaten.
    for (const floor of floors) floor.foe.isThreat = floor.cap > cap;
    this.isFighting = false;
  }

  private grip({ touchId }: PointerTouch): void {
    this.guideEff.removeFromParent();
    // drag and drop act only on this finger, so leaving it unset here shuts out the whole gesture.
    if (!this.isFighting) this.finger = touchId;
  }

  private drag({ stageX, stageY, touchId }: PointerTouch): void {
    if (touchId !== this.finger) return;
    const { x, y } = this.parts.ground.globalToLocal(stageX, stageY);
    this.role.set({ x, y: y + ROLE.grip / 2 });
  }

  private drop({ stageX, stageY, touchId }: PointerTouch): void {
    if (touchId !== this.finger) return;
    const { x, y } = this.parts.ground.globalToLocal(stageX, stageY);
    // The finger's point decides, not the role's feet, which drag holds 45 lower.
    const floor = this.floors.find((it) => it.isHit(x, y));
    this.finger = undefined;
    if (floor) this.fight(floor);
    else this.settle();
  }

  private fight(floor: NewClimbStairsItem): void {
    const { role } = this;
    this.isFighting = true;
    role.set({ x: floor.x + STAND.role, y: floor.y + STAND.y });
    role.act(AvatarConsts.ACTION_ATTACK);
    floor.foe.act(AvatarConsts.ACTION_ATTACK);
    const fight = Tween.get<PowerFigure>(role).wait(FIGHT_MS);
    // A tie wins. Setting out with 12, the role can take 3, 12 and 26 in that order and reach 15,
    // 27 and 53; going for 26 first would kill it.
    if (this.cap < floor.cap) {
      fight.call(() => this.die());
      return;
    }
    // Counted at once, while the figure rolls up to it only after the blow.
    this.cap += floor.cap;
    fight
      .call(() => {
        floor.foe.vanish(STAND.role, STAND.y);
        role.rollTo(this.cap);
        role.act(AvatarConsts.ACTION_STAND);
        App.sound.playEff(SoundIds.get_item_1);
      })
      .wait(SETTLE_MS)
      .call(() => this.takeFloor(floor));
  }

  private takeFloor(floor: NewClimbStairsItem): void {
    this.floors = this.floors.filter((it) => it !== floor);
    floor.dispose();
    // Places are counted anew without the lost floor: if the lowest of three goes, the others fall
    // from -184 and -276 to -92 and -184.
    for (const [index, it] of this.floors.entries()) {
      Tween.get<NewClimbStairsItem>(it).to({ y: this.floorY(index) }, FALL_MS, Ease.quadIn);
    }
    const y = -(this.ownFloors.length + 1) * OWN.height;
    const own = image("newclimbstairs_json.ncs_own_png", { ...OWN, y, includeInLayout: false });
    // Index 0 puts it behind the role. It must be pushed before settle, which takes the role's
    // height from the number of own floors.
    this.ownFloors.push(this.parts.ground.addChildAt(own, 0));
    this.settle();
    if (this.floors.length === 0) this.endLevel();
  }

  private endLevel(): void {
    const { row, place, level } = this;
    // settle has just cleared this and removed the role's tweens, so both the lock and the wait
    // below must come after it.
    this.isFighting = true;
    SuccessTips.playEffect(SuccessTips.tunshi);
    // level counts from 0: of two levels, level 0 gives 1 and goes on, level 1 gives 2 and ends
    // the sub-chapter.
    if (row && level + 1 >= levelsOf(row).length) {
      finishSubChapter(place);
      // The result is already reported, so leaving during the last wait costs nothing and needs no
      // question.
      this.parts.frameGroup.confirmClose = undefined;
      Tween.get(this.role)
        .wait(LAST_LEVEL_MS)
        .call(() => App.ui.close(this.id));
      return;
    }
    this.level++;
    Tween.get(this.role)
      .wait(NEXT_LEVEL_MS)
      .call(() => {
        announceStage(this, this.level + 1);
        this.buildLevel();
      });
  }

  private die(): void {
    const revival = new RevivalView2();
    this.role.act(AvatarConsts.ACTION_DIE);
    // Each side looks after the other: closing the frame disposes of the revival view, and the end
    // of that view restarts the tower. The check on disposed keeps a closed frame from being built
    // again.
    this.own(() => revival.dispose());
    revival.show(DEATH_SECONDS);
    revival.own(() => {
      if (this.disposed) return;
      showTip("newclimb_again");
      this.startAgain();
    });
  }
}
