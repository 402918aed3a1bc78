import { App } from "../App";
import { StaticData } from "../config/StaticData";
import { DispatcherManager } from "../events/DispatcherManager";
import { GEvent } from "../events/GEvent";
import { GConfig } from "../GConfig";
import { vyr } from "../log/vyr";
import { singleton } from "../utils/singleton";
import type { GuideEntry } from "./GuideEntry";
import type { GuideReport } from "./GuideReport";
import type { NoviceNodeBase } from "./NoviceNodeBase";

declare module "@/core/events/GEvent" {
  interface GameEvents {
    GUIDE_START: [];
    /** A guide has ended; one that is replaced by another does not announce it. */
    GUIDE_END: [];
  }
}

export type NoviceClass = new () => NoviceNodeBase;

/** Runs one guide at a time and passes it the screens' reports (`App.guide`). A guide that is cut off is not resumed. */
export class GuideManager {
  /** Set while a pop-up shows that a starting guide must not cover. */
  isShowPop = false;
  private readonly nodeClasses = new Map<number, NoviceClass>();
  private current: { node: NoviceNodeBase; onComplete?: () => void } | undefined;

  static get instance(): GuideManager {
    return singleton(GuideManager);
  }

  /** Whether there is a guide, begun or still waiting. */
  get hasGuide(): boolean {
    return this.current !== undefined;
  }

  addNoviceClass(gid: number, nodeClass: NoviceClass): void {
    if (this.nodeClasses.has(gid)) vyr.error(`存在相同的指引id:${gid}`);
    this.nodeClasses.set(gid, nodeClass);
  }

  findGuideTempById(value: number, list: readonly GuideEntry[] = []): GuideEntry | undefined {
    return list.find((entry) => entry.ids?.includes(value));
  }

  /** Starts the entry's guide in place of the current one. An entry without a known guide changes nothing. */
  do(entry: GuideEntry | undefined, onComplete?: () => void): void {
    if (!entry?.gid || !GConfig.SHOW_GUIDES || StaticData.BANSHU || App.playerVo.unguided) return;
    const nodeClass = this.nodeClasses.get(entry.gid);
    if (!nodeClass) return;
    this.release();

    const node = new nodeClass();
    node.gid = entry.gid;
    node.gparam = entry.gpm;
    node.temp = entry;
    node.on(GEvent.NOVICE_NODE_COMPLETE, this.onNodeComplete, this);
    this.current = { node, onComplete };
    node.start();
    DispatcherManager.dispatch(GEvent.GUIDE_START);
  }

  /** A screen's report; it costs nothing while no guide is under way. */
  execute(...report: GuideReport): boolean | null {
    const node = this.current?.node;
    return node?.isStart ? node.execute(...report) : null;
  }

  finish(): void {
    this.current?.node.dispose();
  }

  private onNodeComplete(): void {
    this.release();
    DispatcherManager.dispatch(GEvent.GUIDE_END);
  }

  private release(): void {
    if (!this.current) return;
    const { node, onComplete } = this.current;
    node.off(GEvent.NOVICE_NODE_COMPLETE, this.onNodeComplete, this);
    if (!node.destory) node.dispose();
    this.current = undefined;
    onComplete?.();
  }
}
