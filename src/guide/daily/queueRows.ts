import type { EventName } from "@/core/events/DispatcherManager";
import { Registry } from "@/core/features/Registry";
import { iconPath } from "@/core/resources/iconPath";
import { isopen } from "@/core/switches/switchTests";

/** The repeatable activities. Each is a feature of its own, which registers its row. */
export const QueueType = {
  ManyBoss: 1,
  Refining: 4,
  GuildHunt: 5,
  ExpCamp: 6,
  GoldCamp: 7,
  BatchCamp: 8,
  Wandering: 9,
  CrossArena: 12,
  MonsterCamp: 13,
  CoupleTrial: 14,
  TrialTower: 15,
} as const;

const BASE_ORDER: readonly number[] = [
  QueueType.ManyBoss,
  QueueType.Refining,
  QueueType.Wandering,
  QueueType.GuildHunt,
  QueueType.ExpCamp,
  QueueType.GoldCamp,
  QueueType.BatchCamp,
  QueueType.CoupleTrial,
  QueueType.MonsterCamp,
  QueueType.TrialTower,
  QueueType.CrossArena,
];

/** How an open activity stands. */
export interface QueueStatus {
  /** With its counts. */
  title: string;
  /** The text key of its state, and the server second to count down to. */
  state?: string;
  until?: number;
  dot?: boolean;
  /** What still keeps the player out, such as having no guild. */
  obstacle?: string;
}

export interface QueueRow {
  type: number;
  switchId: number;
  status(): QueueStatus;
  /** When to ask for the status again. */
  events: readonly EventName[];
  go(): void;
  /** Asks the server for fresh data when the list is first shown, and when a countdown is up. */
  request?(): void;
}

export const queueRows = new Registry<number, QueueRow>("rows of the activity queue");

export const getFucQueueIcon = iconPath("queue");

export const addQueueRow = (row: QueueRow): void => queueRows.register(row.type, row);

export const isQueueRowOpen = ({ switchId }: QueueRow): boolean => isopen(switchId, false);

export const queueEvents = (): EventName[] => [
  ...new Set<EventName>(["CHAPTER_CHANGE", "GOODS_UPDATE", ...queueRows.values().flatMap(({ events }) => events)]),
];

/** The listed rows: the open ones first, and either group in the base order. */
export function typeSort(isOpen = isQueueRowOpen): QueueRow[] {
  const rows = BASE_ORDER.flatMap((type) => queueRows.find(type) ?? []);
  return rows.sort((a, b) => Number(isOpen(b)) - Number(isOpen(a)));
}
