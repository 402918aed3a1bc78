/*
 * Shows one page of a track of boxes, with the figure at the player's progress and the tasks
 * listed beside it. The view draws from App.godsplane at once, then follows the two events it
 * listens to. When the stored index has passed `reached`, the figure walks, a finished page turns
 * behind a curtain, and `arrive` draws everything anew. Until then `reached` stays behind the
 * model on purpose, as it says where the figure is and not how far the player has come.
 */
import { App } from "@/core/App";
import { holdAwards } from "@/core/common/holdAwards";
import { GEvent } from "@/core/events/GEvent";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { ClockManager } from "@/core/time/ClockManager";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { image, type PartsOf, Tween } from "@/engine";
import { TaskType } from "@/guide/task/protocol";
import { taskEntry } from "@/guide/task/taskEntry";
import { TapGuard } from "@/widgets/kit/TapGuard";
import { AvatarConsts } from "@/world/avatar/AvatarConsts";
import { FigureUtils, HidePart } from "@/world/avatar/FigureUtils";
import { achievementRewards, achievementScore } from "../../godsPlane/GodsPlane";
import { GodsPlaneMsgProxy } from "../../godsPlane/GodsPlaneMsgProxy";
import { AchievementOp } from "../../godsPlane/protocol";
import { achievementArt, BOX_SIDE, PATH_LENGTH } from "../achievementArt";
import { BOXES_PER_PAGE, trackLength, trackPage } from "../rules";
import { CloudCurtain } from "./CloudCurtain";
import { PlanesAchvItem } from "./PlanesAchvItem";
import { achievementSkin, TRACK } from "./PlanesAchvView.skin";

/** Where the boxes of a page stand, and where the figure comes in. */
const PLACES = [
  { x: 206, y: 260 },
  { x: 17, y: 206 },
  { x: 215, y: 140 },
  { x: 351, y: 55 },
  { x: 87, y: 50 },
];
const START = { x: 416, y: 283 };
/** The figure stands a little beside the middle of a box. */
const STAND = { x: 27, y: 9 };
const WALK_MS = 1200;
const TURN_DELAY_MS = 200;

/** Boxes along a way that the player walks, and the tasks that earn the score for them. */
export class PlanesAchvView extends BaseUI<PartsOf<typeof achievementSkin>> {
  /**
   * Built once and used for every page: turning a page only changes each box's index and
   * visibility.
   */
  private readonly boxes = PLACES.map((place) => this.parts.boxGroup.addChild(new PlanesAchvItem().set(place)));
  private readonly guard = new TapGuard();
  /** The box that the figure has come to. */
  private reached = 0;
  /**
   * Stays true from the first step until `arrive`, the page turn included. It holds back claims
   * and a second walk.
   */
  private isWalking = false;
  /** What a box holds is told once the figure is there. */
  private showAwards: (() => void) | undefined;
  /**
   * A place on the page, not the number of a box along the track.
   */
  private selected = 0;

  constructor() {
    super("PlanesAchvView", achievementSkin);
  }

  protected override initEvent(): void {
    for (const [place, box] of this.boxes.entries()) this.onTap(box, () => this.choose(place));
    this.onTap(this.parts.claimBtn, () => {
      if (!this.isWalking && this.guard.accept()) GodsPlaneMsgProxy.reqPlanesAchv(AchievementOp.Claim);
    });
    this.refreshOn([GEvent.PLANES_ACHV], this.infoChanged);
    this.refreshOn([GEvent.PLANES_ACHV_TASK], this.delayUpdateTask);
  }

  protected override initData(): void {
    const { figure } = this.parts;
    FigureUtils.updateAvatar({ ...App.player.model, sex: App.playerVo.sex }, figure, HidePart.Mount);
    GodsPlaneMsgProxy.reqPlanesAchv(AchievementOp.Ask);
    this.initBoxGroup();
    this.delayUpdateTask();
  }

  /** Shows the page on which the player is. */
  private initBoxGroup(): void {
    // Set before `choose`, which reads it.
    this.reached = App.godsplane.getAchvIndex();
    const { page, selected, stands } = trackPage(this.reached, trackLength());
    for (const [place, box] of this.boxes.entries()) {
      // Boxes are numbered along the whole track. With five to a page, place 2 of page 1 is box 7.
      box.index = page * BOXES_PER_PAGE + place;
      box.visible = box.index < trackLength();
    }
    this.parts.figure.set(standOn(stands));
    // Comes after the boxes are shown or hidden, because the lines are counted by the visible
    // ones.
    this.drawLines();
    this.choose(selected);
  }

  private drawLines(): void {
    const { lineGroup } = this.parts;
    lineGroup.disposeChildren();
    const shown = this.boxes.filter(({ visible }) => visible).length;
    for (let place = 0; place < shown; place++) {
      const [from, to] = [middleOf(place - 1), middleOf(place)];
      const length = Math.hypot(to.x - from.x, to.y - from.y);
      // From place 0 to place 1 the way is -189 across and -54 down, so the picture is stretched
      // to about 197 and turned by about -164 degrees, to the left and slightly up.
      const rotation = (Math.atan2(to.y - from.y, to.x - from.x) * 180) / Math.PI;
      const line = image(achievementArt.track("path"), { ...from, rotation, scaleX: length / PATH_LENGTH });
      lineGroup.addChild(line);
    }
  }

  private choose(place: number): void {
    const box = this.boxes[place];
    // Boxes already passed can't be chosen while the track is unfinished: at index 3, boxes 0 to 2
    // are refused. Once the figure has reached the end, each box can be looked at again.
    if (!box || (box.index < App.godsplane.getAchvIndex() && this.reached < trackLength())) return;
    this.selected = place;
    for (const [index, item] of this.boxes.entries()) item.selected = index === place;
    this.updateRew(box.index);
  }

  /** What a box holds, and how much score it still takes. */
  private updateRew(box: number): void {
    const { rewardGroup, copy, rewardList, missingTxt, claimBtn } = this.parts;
    const { godsplane } = App;
    const needed = achievementScore(box);
    rewardGroup.visible = godsplane.getAchvIndex() < trackLength();
    if (needed === undefined) return;
    // With 50 needed and 30 earned, 20 are missing. With 70 earned it is 0, and the text then
    // speaks of the turn and not of the score.
    const missing = Math.max(0, needed - godsplane.getAchvScore());
    copy.index = box;
    rewardList.goods = achievementRewards(box);
    claimBtn.visible = godsplane.getAchvCanDraw(box);
    missingTxt.visible = !claimBtn.visible;
    missingTxt.richText = Language.getString(missing > 0 ? "phantom025" : "planes_achv_in_turn", missing);
    showRedPoint(claimBtn, claimBtn.visible);
  }

  private infoChanged(): void {
    for (const box of this.boxes) box.refresh();
    // News during a walk only refreshes the boxes, since `arrive` reads the index again anyway.
    if (App.godsplane.getAchvIndex() > this.reached && !this.isWalking) this.walk();
    else if (!this.isWalking) this.choose(this.selected);
  }

  /** The figure goes on to the box that has just been taken. */
  private walk(): void {
    const { figure } = this.parts;
    // `reached` still names the box just taken. If the index has risen by more than one, the
    // figure walks to this box only, and `initBoxGroup` then sets it where it belongs.
    const goal = standOn(this.reached % BOXES_PER_PAGE);
    this.isWalking = true;
    this.showAwards = holdAwards(this);
    figure.direction8 = goal.x < figure.x ? AvatarConsts.L_B : AvatarConsts.R_B;
    figure.setAction(AvatarConsts.ACTION_WALK);
    // Without animations the time is 0, but the way still leads through `__roleOver`, so the
    // awards are released as usual.
    Tween.get(figure)
      .to(goal, App.gamesetting.tweenPlay ? WALK_MS : 0)
      .call(() => this.__roleOver());
  }

  /** The last box of a page leads on to the next one. */
  private __roleOver(): void {
    this.parts.figure.setAction(AvatarConsts.ACTION_STAND);
    const passed = App.godsplane.getAchvIndex();
    // With five to a page and 12 boxes, index 5 or 10 turns the page. Index 12 doesn't, and
    // neither does a full last page, as no box follows.
    const isPageOver = passed % BOXES_PER_PAGE === 0 && passed < trackLength();
    if (isPageOver) ClockManager.setTimeout(this.turnPage, this, TURN_DELAY_MS);
    else this.arrive();
  }

  private turnPage(): void {
    const { effGroup } = this.parts;
    effGroup.disposeChildren();
    effGroup.addChild(new CloudCurtain(TRACK, () => this.arrive()));
  }

  private arrive(): void {
    this.isWalking = false;
    this.showAwards?.();
    // The awards are told even when the view has been closed on the way; only the drawing is left
    // out.
    if (!this.disposed) this.initBoxGroup();
  }

  private delayUpdateTask(): void {
    const tasks = App.task.getOpenTasks(TaskType.PlaneAchievement);
    // `toSorted` makes a new list, so the order of the model's own tasks stays as it is.
    this.parts.taskList.entries = tasks.toSorted(App.task.taskCompareFun2).map((task) => ({
      ...taskEntry(task),
      note: Language.getString("planes_achv_score", task.tem?.p1 ?? 0),
    }));
    this.parts.emptyTxt.visible = tasks.length === 0;
  }
}

/** The middle of a place; that before the first is where the figure comes in. */
function middleOf(place: number): { x: number; y: number } {
  // Place -1 has no entry and so gives START, from which the first line is drawn.
  const box = PLACES[place];
  return box ? { x: box.x + BOX_SIDE / 2, y: box.y + BOX_SIDE / 2 } : START;
}

function standOn(place: number): { x: number; y: number } {
  const box = PLACES[place];
  return box ? { x: box.x + STAND.x, y: box.y + STAND.y + BOX_SIDE / 2 } : START;
}
