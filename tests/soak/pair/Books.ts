import { countOf } from "@sandbox/server/core/goods/inventory";
import type { Player, World } from "@sandbox/server/runtime";
import type { TestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { expect } from "vitest";
import { Currency } from "@/core/goods/currencies";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { sumOf } from "@/core/utils/lists";
import { BETROTHAL_TOKEN, giftOf } from "@/couple/wall/rules";
import { BID_TOKEN, type BidRecord } from "@/guild/bids/protocol";
import type { AuctionLot } from "@/social/auction/protocol";
import type { Side } from "./Side";
import { BETROTHAL_GIFT } from "./stock";

interface Mail {
  eid: number;
  key: string;
  args: unknown[];
  goods: GoodsAmount[];
  taken: boolean;
}

const AUDITED = [Currency.lingyu, BID_TOKEN, BETROTHAL_TOKEN];
/** What a letter's first argument says was paid for the lot in it. */
const PAID_WITH: Record<string, number> = { auction: Currency.lingyu, guild_bid: BID_TOKEN };
const LARGEST_SHARE = 600;
/** Holds the goods of old letters, which were entered as those came. */
const JOINED = "unfetched";

// Read as stored, because no feature hands these out.
const record = <T extends object>(world: World, name: string, key: string | number = "world") =>
  world.records.find<T>(name, String(key));
const mailsOf = ({ world, id }: Player): Mail[] => record<{ mails: Mail[] }>(world, "mails", id)?.mails ?? [];

/**
 * Adds up what the two own of each currency that passes between players, wherever it is: in a purse, in a letter, or
 * bid for a lot. The sum may change only by what is known to come from outside or to be used up.
 */
export class Books {
  private readonly due = new Map(AUDITED.map((tid) => [tid, 0]));
  private readonly entered = new Set<string>();
  private weddings = 0;

  constructor(
    private readonly server: TestServer,
    private readonly sides: readonly Side[],
  ) {
    server.inWorld((world) => this.enterNews(world));
    for (const tid of AUDITED) this.due.set(tid, this.owned(tid));
  }

  expectBalance(after: string): void {
    const shares = this.server.inWorld((world) => this.enterNews(world));
    const surplus = this.owned(Currency.lingyu) - (this.due.get(Currency.lingyu) ?? 0);
    // How much a share of a red bag is, only luck knows.
    if (surplus >= shares && surplus <= shares * LARGEST_SHARE) this.add(Currency.lingyu, surplus);
    expect(new Map(AUDITED.map((tid) => [tid, this.owned(tid)])), after).toEqual(this.due);
  }

  private owned(tid: number): number {
    return this.server.inWorld((world) => {
      const ids = this.sides.map(({ id }) => id);
      const held = sumOf(ids, (id) => {
        const player = world.player(id);
        const waiting = mailsOf(player).flatMap(({ goods, taken }) => (taken ? [] : goods));
        return countOf(player, tid) + sumOf(waiting, (goods) => (goods.tid === tid ? goods.count : 0));
      });
      return held + bidBy(world, ids, tid);
    });
  }

  private add(tid: number, count: number): void {
    const due = this.due.get(tid);
    if (due !== undefined) this.due.set(tid, due + count);
  }

  /** Enters what is new, and answers how many shares of red bags the two have taken. */
  private enterNews(world: World): number {
    for (const { id } of this.sides) {
      for (const mail of mailsOf(world.player(id))) if (this.isNew(`letter ${id} ${mail.eid}`)) this.enterLetter(mail);
    }
    const weddings = record<{ last: number }>(world, "couples.ids")?.last ?? 0;
    this.add(BETROTHAL_TOKEN, (this.weddings - weddings) * (giftOf(BETROTHAL_GIFT)?.tokens ?? 0));
    this.weddings = weddings;

    const grabs = world.records.all<{ grabs: { uid: number; time: number }[] }>("redBagGrabs");
    return grabs.flatMap((bag) => bag.grabs).filter(({ uid, time }) => this.isNew(`share ${uid} ${time}`)).length;
  }

  /** It brings its goods into the world, and takes out what was paid for them. */
  private enterLetter({ key, args, goods }: Mail): void {
    if (key === JOINED) return;
    for (const { tid, count } of goods) this.add(tid, count);
    this.add(PAID_WITH[key] ?? 0, -Number(args[0]));
  }

  private isNew(entry: string): boolean {
    return this.entered.size < this.entered.add(entry).size;
  }
}

function bidBy(world: World, ids: readonly number[], tid: number): number {
  if (tid === Currency.lingyu) {
    const lots = record<{ lots: Record<number, AuctionLot> }>(world, "auction")?.lots ?? {};
    return sumOf(Object.values(lots), ({ userId = 0, itemPrice }) => (ids.includes(userId) ? itemPrice : 0));
  }
  if (tid !== BID_TOKEN) return 0;
  const lots = record<{ lots: Record<number, BidRecord> }>(world, "guildBids")?.lots ?? {};
  return sumOf(Object.values(lots), ({ ca = 0, cb = 0 }) => (ids.includes(ca) ? cb : 0));
}
