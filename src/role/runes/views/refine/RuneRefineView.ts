/*
 * Offers four ways to refine, single or by the batch, for stones or for points, and reveals the
 * runes that result. A tap runs refine, which sends the request, for points after a question. The
 * outcome comes back through events, not as a return value: RUNE_SYNTHESIS renews the two promise
 * texts, and RUNE_SYNTHESIS_LIST collects the refined runes from App.rune and opens the reveal
 * window.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { Language } from "@/core/text/Language";
import { Alert } from "@/core/ui/Alert";
import { UIConst } from "@/core/ui/UIConst";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { CENTER, column, group, image, type PartsOf, row, skin } from "@/engine";
import { costLine } from "@/widgets/kit/CostLine";
import { caption, footer, glow, heading, page, panel, primaryButton, secondaryButton, spacing } from "@/widgets/theme";
import { REFINE_BATCH, RefineKind } from "../../protocol";
import { RuneMsgProxy } from "../../RuneMsgProxy";
import { hasRoomForBatch } from "../../redPoints";
import { refineCost } from "../../rules";
import { runePicture } from "../../runeArt";
import { RuneSynthesisFrame } from "./RuneSynthesisFrame";

/** The one gold button, and the one red dot: points are never urged on the player. */
const isUrged = (kind: RefineKind, times: number) => kind === RefineKind.Stone && times === REFINE_BATCH;

const JADE_PROMPT = 20;

/** Jade is spent only once the player has said so, as in every draw. */
function refine(kind: RefineKind, times: number): void {
  const confirm = () => RuneMsgProxy.sendRuneRefine(kind, times);
  // The question names the price and the number of draws. It is built for both kinds but shown for
  // points alone; stones are sent at once.
  const question = Language.getString("rune_refine_ask", refineCost(kind, times).count, times);
  if (kind === RefineKind.Point) Alert.show(question, { promptKey: JADE_PROMPT, confirm });
  else confirm();
}

/**
 * Makes one cost line with its button. The kind and the count are fixed in the tap handler here,
 * so all four offers can share refine.
 */
function offer(kind: RefineKind, times: number) {
  const button = (isUrged(kind, times) ? primaryButton : secondaryButton)({ name: `refine${kind}x${times}` });
  const cost = costLine({ cost: refineCost(kind, times) });
  button.label = Language.getString("rune_refine_times", times);
  // For the stone batch this hands over the function hasRoomForBatch itself, not its result, so
  // that the check can be made later. The other three offers get a plain false.
  cost.bind(button, () => refine(kind, times), {
    redDot: isUrged(kind, times) && hasRoomForBatch,
  });
  return column({ flex: 1, gap: spacing.xs, align: "center" }, cost, button);
}

const refineSkin = skin("RuneRefineView", () => {
  const stoneTxt = caption();
  const pointTxt = caption();
  // One panel for each kind. The promise text is made outside and passed in, because updateView
  // needs to reach it through the skin's parts.
  const offers = (kind: RefineKind, titleKey: string, promiseTxt: typeof stoneTxt) =>
    panel(
      row({ justify: "between" }, heading(titleKey), promiseTxt),
      footer(offer(kind, 1), offer(kind, REFINE_BATCH)),
    );
  const root = page(
    group({ flex: 1 }, glow(CENTER), image({ ...CENTER, source: runePicture("altar") })),
    offers(RefineKind.Stone, "rune_refine_stone", stoneTxt),
    offers(RefineKind.Point, "rune_refine_point", pointTxt),
  );
  return { root, parts: { stoneTxt, pointTxt } };
});

/** Turns stones or points into runes. */
export class RuneRefineView extends BaseUI<PartsOf<typeof refineSkin>> {
  constructor() {
    super("RuneRefineView", refineSkin);
  }

  protected override initData(): void {
    // What arrived after the page was last closed is old news.
    App.rune.takeRefined();
    this.addGevent(GEvent.RUNE_SYNTHESIS, this.updateView);
    this.addGevent(GEvent.RUNE_SYNTHESIS_LIST, this.reveal);
    // The events only report later changes, so the texts are filled once by hand.
    this.updateView();
  }

  private updateView(): void {
    this.parts.stoneTxt.richText = Language.getString("rune_promise_stone", App.rune.r);
    this.parts.pointTxt.richText = Language.getString("rune_promise_point", App.rune.pointCount);
  }

  private reveal(): void {
    // Each refined entry is turned from its tid into a GoodsInfo, the type that RuneSynthesisFrame
    // takes in preData and hands on to its cells.
    const runes = App.rune.takeRefined().map(({ tid }) => new GoodsInfo(tid, 1));
    App.ui.popup(UIConst.RUNE, RuneSynthesisFrame, null, runes);
  }
}
