/*
 * Sums up the running game as one plain object, read from the live App inside the page. All of it
 * is read in one synchronous call, so the fields belong to the same moment, and the scope
 * declaration lets callbacks sent to the page call glance by type.
 */
import { App } from "@/core/App";
import { BaseFrame } from "@/core/ui/views/BaseFrame";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { PopUI } from "@/core/ui/views/PopUI";
import { currentStage } from "../driver/page/currentStage";
import { findAll } from "../driver/page/find";
import { lineage, namesOf, pathOf } from "../driver/page/tree";

declare module "../driver/page/scope" {
  interface Scope {
    glance: typeof glance;
  }
}

export type Sight = ReturnType<typeof glance>;

function arrowInSight() {
  const { target, stage } = App.novice;
  if (!target?.stage || !stage) return undefined;
  const { x, y, width, height } = target.getStageBounds();
  const spot = { x: x + width / 2, y: y + height / 2 };
  const touched = currentStage().touchTargetAt(spot.x, spot.y);
  // The touch may land on a child of the target, so the whole lineage is searched. Only a hit
  // outside it names the view that covers the arrow.
  return { spot, at: pathOf(target), coveredBy: lineage(touched).includes(target) ? undefined : pathOf(touched) };
}

/** What a player takes in at a glance. */
export function glance() {
  // The top layer comes last, so at(-1) below picks its pop-up over one in popLayer.
  const { uiLayer, popLayer, topLayer } = App.layer;
  const popups = [...popLayer.children, ...topLayer.children].filter(
    (view) => view instanceof PopUI || view instanceof BasePopFrame,
  );
  const frames = uiLayer.children.filter((view) => view instanceof BaseFrame);
  const { tid = 0, de = "", type, jid } = App.task.taskVo?.tem ?? {};
  // Life is given in per cent: 50 of 200 makes 25.
  const { lefthp, t_hp } = App.player.playerBattleData;
  return {
    chapter: App.playerVo.chapter,
    level: App.playerVo.grade,
    power: App.player.totalCap,
    lifeInFight: findAll("FightClock").length > 0 ? Math.round((100 * lefthp) / t_hp) : undefined,
    task: { tid, de, type, jid },
    arrow: arrowInSight(),
    popup: popups.map((view) => namesOf(view).at(-1)).at(-1),
    frame: frames.map((view) => namesOf(view).at(-1)).at(-1),
    isOnline: App.socket.state === "online",
    isTold: App.story.playing,
    isGuided: App.guide.hasGuide,
    isOnTheRoad: App.scene.isCanSwitc(false) && !App.story.playing,
    canGo: findAll("TaskBar > goBtn").length > 0,
  };
}
