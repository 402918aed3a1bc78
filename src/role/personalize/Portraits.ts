import { App } from "@/core/App";
import { SHIKIGAMI_CARDS } from "@/core/config/cardTypes";
import type { UpgradeTemp } from "@/core/config/rows";
import { UpgradeTempCate } from "@/core/config/UpgradeTempCate";
import type { EventName } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import type { RedDot } from "@/core/redpoint/RedDot";
import { celebrateIfNew } from "@/items/tips/celebrateIfNew";
import { PortraitPart, PortraitRequest } from "./protocol";
import { hasStars, isShikigamiBound, nextGradeCost, PLAIN_PORTRAIT } from "./rules";

export const shikigamiStars = (type: number): number => App.tool.getUpStarGrade(SHIKIGAMI_CARDS, type);

/** The player's heads, head frames or chat frames. An entry is given by its row of grade 1. */
export abstract class Portraits {
  private static readonly all = new Map<number, Portraits>();

  /** Those that a row belongs to. */
  static of({ masType }: UpgradeTemp): Portraits {
    const owner = Portraits.all.get(masType);
    if (!owner) throw new Error(`Nobody keeps portraits of type ${masType}`);
    return owner;
  }

  abstract readonly event: EventName;

  constructor(readonly part: PortraitPart) {
    Portraits.all.set(part, this);
  }

  abstract gradeOf(row: UpgradeTemp): number;
  abstract isInUse(row: UpgradeTemp): boolean;
  /** Entries with a higher score are listed first. */
  protected abstract score(row: UpgradeTemp): number;

  get redDot(): RedDot {
    return { check: () => this.entries().some((row) => this.isRed(row)), events: [this.event, GEvent.GOODS_UPDATE] };
  }

  /** A hidden entry shows once the player owns it, or the goods for it. */
  entries(): UpgradeTemp[] {
    const rows = Object.values(UpgradeTempCate.getSubTempByMasType(this.part) ?? {}).flatMap(({ 1: row }) => row ?? []);
    return rows.filter((row) => !row.hide || this.gradeOf(row) > 0 || this.canRaise(row));
  }

  sorted(rows: readonly UpgradeTemp[]): UpgradeTemp[] {
    return rows.toSorted((a, b) => this.score(b) - this.score(a) || (a.sort ?? 0) - (b.sort ?? 0));
  }

  canRaise(row: UpgradeTemp): boolean {
    const cost = nextGradeCost(row, this.gradeOf(row));
    return cost !== undefined && hasStars(row, shikigamiStars) && App.goods.checkCostEnough(cost.tid, cost.count);
  }

  /** A bound head asks for attention only until it is owned. */
  isRed(row: UpgradeTemp): boolean {
    return this.canRaise(row) && !(isShikigamiBound(row) && this.gradeOf(row) > 0);
  }

  /** The first grade activates it, which is celebrated as if its token had been used from the bag. */
  raise(row: UpgradeTemp): void {
    celebrateIfNew(row);
    App.socket.sendArgs(PortraitRequest.raise, this.part, row.sonType, this.gradeOf(row) + 1);
  }

  use(row: UpgradeTemp): void {
    App.socket.sendArgs(PortraitRequest.use, this.part, row.sonType);
  }
}

const HEAD_SCORES = { toActivate: 1000, inUse: 700, toRaise: 500, owned: 50 };

class Heads extends Portraits {
  readonly event = GEvent.UPDATEHEAD_INFO;

  gradeOf({ sonType }: UpgradeTemp): number {
    return App.player.getHeadGrade(sonType);
  }

  isInUse({ sonType }: UpgradeTemp): boolean {
    return sonType === (App.playerVo.currentHead || PLAIN_PORTRAIT);
  }

  protected score(row: UpgradeTemp): number {
    const { toActivate, inUse, toRaise, owned } = HEAD_SCORES;
    if (this.gradeOf(row) === 0) return this.isRed(row) ? toActivate : 0;
    return owned + (this.isRed(row) ? toRaise : 0) + (this.isInUse(row) ? inUse : 0);
  }
}

const FRAME_SCORES = { toActivate: 3, inUse: 2, owned: 1 };

/** Frames of one kind: first those to be activated, then the one in use, then the owned ones. */
export abstract class Frames extends Portraits {
  protected score(row: UpgradeTemp): number {
    if (this.gradeOf(row) === 0) return this.canRaise(row) ? FRAME_SCORES.toActivate : 0;
    return this.isInUse(row) ? FRAME_SCORES.inUse : FRAME_SCORES.owned;
  }
}

class HeadFrames extends Frames {
  readonly event = GEvent.UPDATEHEADBOX_INFO;

  gradeOf({ sonType }: UpgradeTemp): number {
    return App.player.getHeadFrameGrade(sonType);
  }

  isInUse({ sonType }: UpgradeTemp): boolean {
    return sonType === (App.playerVo.currentFrame || PLAIN_PORTRAIT);
  }
}

export const heads: Portraits = new Heads(PortraitPart.Head);
export const headFrames: Portraits = new HeadFrames(PortraitPart.Frame);
