/*
 * Hooks a draw event into the rest of the program from one description. `addDrawEvent` registers a
 * page entry for each part, two ranking lists, a jump link, a function entry and a draw page, and
 * the ways in all end in `openDrawEvent`. The model is passed as a function and asked only when a
 * dot, list or link needs it, so registering does not touch it.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { addJump } from "@/core/links/addJump";
import { dotWhile, type RedDot } from "@/core/redpoint/RedDot";
import { functionEntries } from "@/core/switches/SwitchHelps";
import { isopen } from "@/core/switches/switchTests";
import type { ScreenId } from "@/core/ui/screens/screenTypes";
import { drawPages } from "@/draw/shared/drawPages";
import { guildTexts } from "@/social/ranks/kit/placeTexts";
import { addRankMode } from "@/social/ranks/rankModes";
import { lazyPage, type Tab } from "@/widgets/kit/Tab";
import { type ActivityPage, addActivityPages } from "../frame/activityPages";
import { activitiesDot } from "../frame/activityRedPoint";
import { raceRewards } from "../races/raceRewards";
import type { DrawEventModel } from "./DrawEventModel";
import type { DrawEvent, DrawEventPart } from "./rules";

export interface DrawEventScreen {
  terms: DrawEvent;
  screen: ScreenId;
  /** The go-to link that its tasks lead to. */
  jump: number;
  /**
   * Heads the players' ranking list, while `guildTitle` heads that of the guilds.
   */
  title: string;
  guildTitle: string;
  model(): DrawEventModel;
  /** Whether its page has something to do; by default, whether a draw can be paid for. */
  redDot?(model: DrawEventModel): boolean;
  /** The pages of its own. */
  pages: Record<"draw" | "tasks" | "shop", NonNullable<Tab["page"]>>;
}

/** Opens the event on the tab of an activity type. */
export function openDrawEvent({ terms, screen }: DrawEventScreen, type: number): void {
  if (!isopen(terms.switchId)) return;
  // An activity that is not there gives a tip instead of an empty screen. Otherwise `updateFrame`
  // is tried first, and the screen is opened only if that answers false.
  if (!App.funny.getExistFunnyVoByType(type)) showTip("themeday13");
  else if (!App.ui.updateFrame(screen, [type])) App.ui.open(screen, type);
}

/** Registers all that events round a draw have in common: pages, lists, and the ways in. */
export function addDrawEvent(event: DrawEventScreen): void {
  const { terms, jump, model, pages, redDot = ({ isDrawDue }) => isDrawDue } = event;
  const { types } = terms;
  // Gives back a function, so that the activity type is fixed now but the checks for opening run
  // at each call.
  const open = (part: DrawEventPart) => () => openDrawEvent(event, types[part]);
  // The Record type makes the compiler ask for an entry whenever a part is added. The two ranks
  // name no page here, as DrawEventFrame builds theirs.
  const shown: Record<DrawEventPart, ActivityPage> = {
    draw: { page: pages.draw, redDot: () => redDot(model()) },
    tasks: { page: pages.tasks, goTo: jump },
    guildTasks: {
      page: lazyPage("GuildTiersView", () => import("../tiers/views/GuildTiersView")),
      goTo: jump,
    },
    shop: { page: pages.shop },
    packs: { page: lazyPage("BasePackView", () => import("../purchase/views/BasePackView")) },
    login: { page: lazyPage("LoginBagView", () => import("../bags/views/LoginBagView")) },
    rank: { redDot: () => false },
    guildRank: { redDot: () => false },
  };
  for (const [part, page] of Object.entries(shown) as [DrawEventPart, ActivityPage][]) {
    // `isOpen` and `open` stand after the spread, so they win over anything an entry of `shown`
    // might set.
    addActivityPages({ [types[part]]: { ...page, isOpen: () => isopen(terms.switchId, false), open: open(part) } });
  }
  for (const part of ["rank", "guildRank"] as const) {
    const list = part === "rank" ? terms.list : terms.guildList;
    addRankMode(list, {
      title: part === "rank" ? event.title : event.guildTitle,
      score: "draw_event_score",
      rewards: raceRewards(list),
      // Read at each call, since the activity may come, go or change its end after registration.
      endSecond: () => model().activityOf(part)?.showEnd,
      isGlobal: true,
      ...(part === "guildRank" && { texts: guildTexts }),
    });
  }
  addJump(jump, open("draw"), {
    openType: terms.switchId,
    page: event.screen,
    // The link counts as on while the draw activity exists, even if it is no longer processing.
    isOn: () => model().activityOf("draw") !== undefined,
  });
  functionEntries.register(terms.switchId, open("draw"));
  drawPages.register(terms.luckType, open("draw"));
}

/** Whether anything in the event waits for the player. */
export const drawEventDot = (model: () => DrawEventModel): RedDot =>
  dotWhile(
    () => isopen(model().terms.switchId, false),
    activitiesDot(() => model().getFunnyList()),
  );
