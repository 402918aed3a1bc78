import { bindRedPoint, isRedPointStale } from "@/core/redpoint/bindRedPoint";
import { dotRounds } from "@/core/redpoint/dotRounds";
import { LIT } from "@/core/redpoint/RedDot";
import { RedPointQueueUtil } from "@/core/redpoint/RedPointQueueUtil";
import { Container, type DisplayObject, group, Image } from "@/engine";
import { TabRow } from "@/widgets/frame/TabRow";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { TabPager } from "@/widgets/kit/TabPager";
import { RED_DOT, redDot, secondaryButton } from "@/widgets/theme";
import { currentStage } from "./page/currentStage";
import { lineage, pathOf, shownWithin } from "./page/tree";

declare module "./page/scope" {
  interface Scope {
    dotFaults: typeof dotFaults;
    endDotRounds: typeof endDotRounds;
    UntrueFrame: typeof UntrueFrame;
  }
}

declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    UntrueFrame: UntrueFrame;
  }
}

/** From now on nothing puts a dot right whose events are incomplete, so that `dotFaults` finds it. */
export function endDotRounds(): void {
  Object.assign(dotRounds, { onFrame: () => undefined });
}

/**
 * What is wrong with the red dots on show: one that has missed a change, or a selected tab that disagrees with its page.
 * Nothing while some are still to be checked.
 */
export function dotFaults(): string[] | undefined {
  const shown = shownWithin(currentStage());
  // A dark dot is itself hidden.
  const dots = new Set([...shown, ...shown.flatMap((it) => (it instanceof Container ? it.children : []))]);
  const stale = [...dots].filter(isRedPointStale);
  if (stale.length > 0 && !RedPointQueueUtil.instance.isEmpty) return undefined;
  const tabs = shown.flatMap((it) => ("pager" in it && it.pager instanceof TabPager ? tabFaults(it, it.pager) : []));
  return [...stale.map((dot) => `${pathOf(dot)} has a stale red dot`), ...tabs];
}

function tabFaults(view: DisplayObject, pager: TabPager): string[] {
  const { current, currentPage } = pager;
  const button = current && pager.buttonOf(current.key);
  if (!button || !currentPage) return [];
  const lit = shownWithin(currentPage).find(isLitDot);
  if (lit && !button.showRedPoint) return [`tab "${button.label}" is dark, but not ${pathOf(lit)}`];
  // What all pages share stands beside them.
  const hasCause =
    lit ?? shownWithin(view).some((it) => isLitDot(it) && !lineage(it).some((at) => at instanceof TabRow));
  return button.showRedPoint && !hasCause ? [`tab "${button.label}" is lit, but nothing on its page is`] : [];
}

/** A frame whose every dot misleads, and with a button that cannot be tapped. */
export class UntrueFrame extends TabFrame {
  constructor(id: string) {
    let isDue = false;
    const page = () => {
      const lateBtn = secondaryButton("104", { name: "lateBtn" });
      bindRedPoint(lateBtn, () => isDue);
      isDue = true;
      const [deadBtn, veil] = [
        secondaryButton("104", { name: "deadBtn", top: 200 }),
        group({ name: "veil", top: 200 }),
      ];
      veil.set({ width: 300, height: 100, touchThrough: false, touchEnabled: true });
      return group(lateBtn, redDot({ name: "lit", visible: true }), deadBtn, veil);
    };
    super(id, [
      { key: 0, label: "bag_smelting", page },
      { key: 1, label: "daily_tab_queue", page: () => group(), redDot: LIT },
    ]);
  }
}

export const isLitDot = (object: DisplayObject): boolean => object instanceof Image && object.source === RED_DOT;
