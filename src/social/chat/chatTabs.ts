/*
 * Builds the tabs of the chat frame, each with its page and label, and for all but the system tab
 * a red dot for unread lines. The list comes from a function, so `App.chat` is read when the tabs
 * are asked for and not when the module loads.
 */
import { App } from "@/core/App";
import type { EventName } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import type { RedDot } from "@/core/redpoint/RedDot";
import type { Tab } from "@/widgets/kit/Tab";
import { ChatTab, WAR_BAND_SWITCH } from "./ChatTab";
import { ChatFamilyView, ChatTeamView, LocalChatView, SystemView, TaleView } from "./pages/chatLists";

const CHAT_EVENTS: readonly EventName[] = [
  GEvent.CHAT_UPDATE,
  GEvent.CHAT_UPDATE_READ,
  GEvent.CHAT_FILTER_CHANGE,
  GEvent.CHAT_RESTORED,
  GEvent.DELETE_CHAT_INFO,
];
/**
 * The checks are passed detached from `App.chat`, so they must work without being called as its
 * methods.
 */
const dot = (check: () => boolean): RedDot => ({ check, events: CHAT_EVENTS });

export const chatTabs = (): Tab[] => [
  {
    key: ChatTab.World,
    order: ChatTab.World,
    name: "taleBtn",
    label: "chat8",
    page: () => new TaleView(),
    redDot: dot(App.chat.isChatHaveUnreadMsg),
  },
  {
    key: ChatTab.Local,
    order: ChatTab.Local,
    name: "localBtn",
    label: "chat9",
    page: () => new LocalChatView(),
    redDot: dot(App.chat.isLocalChatHaveUnreadMsg),
  },
  {
    key: ChatTab.Guild,
    order: ChatTab.Guild,
    name: "familyBtn",
    label: "family47",
    page: () => new ChatFamilyView(),
    redDot: dot(App.chat.isFamilyHaveUnreadMsg),
  },
  {
    key: ChatTab.WarBand,
    order: ChatTab.WarBand,
    name: "teamBtn",
    label: "chat_war_band",
    switchId: WAR_BAND_SWITCH,
    page: () => new ChatTeamView(),
    // Comes on top of `switchId`: an open switch alone doesn't show the tab while `isJoin` is
    // false.
    shown: () => App.bt.isJoin,
    redDot: dot(App.chat.isBattleTeamHaveUnreadMsg),
  },
  {
    key: ChatTab.System,
    order: ChatTab.System,
    name: "systemBtn",
    label: "chat_system",
    page: () => new SystemView(),
  },
];
