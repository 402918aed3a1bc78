import { DispatcherManager } from "@/core/events/DispatcherManager";
import { ObjectUtil } from "@/core/utils/ObjectUtil";
import type { BagEvent } from "./bagEvents";
import { GoodsInfo } from "./GoodsInfo";
import type { GoodsRecord } from "./protocol";

interface Bag {
  readonly event: BagEvent;
  /** In order of arrival. */
  readonly stacks: Set<GoodsInfo>;
}

const NO_TRAITS = { p1: undefined, p2: undefined, p3: undefined, p5: undefined, p6: undefined };

/** The player's stacks by instance id and by bag, with a running count of every goods id. */
export class GoodsStore {
  private readonly bags = new Map<number, Bag>();
  private readonly byId = new Map<number, GoodsInfo>();
  private readonly counts = new Map<number, number>();

  createBag(bag: number, event: BagEvent): void {
    this.bags.set(bag, { event, stacks: new Set() });
  }

  find(id: number): GoodsInfo | undefined {
    return this.byId.get(id);
  }

  countOf(tid: number): number {
    return this.counts.get(tid) ?? 0;
  }

  /** How many there are of each goods id. */
  allCounts(): ReadonlyMap<number, number> {
    return new Map(this.counts);
  }

  allStacks(): GoodsInfo[] {
    return [...this.byId.values()];
  }

  stacksOf(bag: number): GoodsInfo[] {
    return [...(this.bags.get(bag)?.stacks ?? [])];
  }

  /** Takes the server's word for these stacks. Events follow once all are in place, one for each kind of bag. */
  apply(records: readonly GoodsRecord[]): void {
    const changes = new Map<BagEvent, Set<number>>();
    for (const record of records) {
      for (const bag of [this.byId.get(record.id)?.btype ?? record.btype, record.btype]) {
        const event = this.bags.get(bag)?.event;
        if (event) changes.set(event, (changes.get(event) ?? new Set<number>()).add(record.id));
      }
      this.store(record);
    }
    for (const [event, ids] of changes) DispatcherManager.dispatch(event, [...ids]);
  }

  /** Like `apply`, and whatever the list lacks is gone. Stacks that are as they were are no news. */
  replaceAll(records: readonly GoodsRecord[]): void {
    const kept = new Set(records.map(({ id }) => id));
    const gone = [...this.byId.values()].filter(({ id }) => !kept.has(id));
    const news = [...gone.map((stack) => ({ ...stack, count: 0 })), ...records.filter((record) => this.isNews(record))];
    this.recountWithout(new Set(news.map(({ id }) => id)));
    this.apply(news);
  }

  /** Empties these stacks and counts the rest afresh, so that no error in a running count outlives a full list. */
  private recountWithout(ids: ReadonlySet<number>): void {
    this.counts.clear();
    for (const stack of this.byId.values()) {
      if (ids.has(stack.id)) stack.count = 0;
      this.addToCount(stack.tid, stack.count);
    }
  }

  private isNews(record: GoodsRecord): boolean {
    const stack = this.byId.get(record.id);
    return (
      !stack || Object.entries({ ...NO_TRAITS, ...record }).some(([key, value]) => Reflect.get(stack, key) !== value)
    );
  }

  /** Updates a known stack in place, since views hold on to it. */
  private store(record: GoodsRecord): void {
    // It would be kept under another id than it is looked for by, and no list of the server's could take it away.
    if (record.id === undefined) throw new TypeError("A stack without an id");
    const stack = this.byId.get(record.id) ?? new GoodsInfo();
    this.addToCount(stack.tid, -stack.count);
    if (record.count === 0 || record.btype !== stack.btype) this.bags.get(stack.btype)?.stacks.delete(stack);

    ObjectUtil.oto({ ...NO_TRAITS, ...record }, stack);
    if (stack.count === 0) {
      this.byId.delete(stack.id);
      return;
    }
    this.byId.set(stack.id, stack);
    this.bags.get(stack.btype)?.stacks.add(stack);
    this.addToCount(stack.tid, stack.count);
  }

  private addToCount(tid: number, amount: number): void {
    this.counts.set(tid, this.countOf(tid) + amount);
  }
}
