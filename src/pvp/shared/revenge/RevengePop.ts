/*
 * Lets the player pick one of the foes who robbed them and take revenge in one of two ways. The
 * subclass supplies the record and the sending; this class reads the record anew on opening, on
 * the mode's signal and on a tap. `updateView` renders the list, the prices and the remaining
 * tries, and `take` checks price and tries again before it sends. `preData` must run before
 * `initData`, because the first render uses its uid to choose the row.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import type { SignalName } from "@/core/events/DispatcherManager";
import { Currency } from "@/core/goods/currencies";
import { type GoodsAmount, previewGoods } from "@/core/goods/goodsList";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { column, group, list, type PartsOf, row, scroller, skin } from "@/engine";
import { priceButton } from "@/widgets/buttons/SimpleEffectBtn3";
import { OutputAlert } from "@/widgets/buy/OutputAlert";
import { popGroup } from "@/widgets/frame/PopGroup";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { emptyListTip } from "@/widgets/rows/EmptyListTipView";
import { bodyText, caption, divider, spacing } from "@/widgets/theme";
import { RevengeFoeItem } from "./RevengeFoeItem";
import { REVENGE_KINDS, type RevengeKind, type RevengeRecord, revengeGoods, revengeLeft, revengePrice } from "./rules";

/** A way of revenge: what it is, what it earns, how often it is left today, and its price on the button. */
function way(kind: RevengeKind) {
  const rewards = rewardStrip({ size: 52 });
  const leftTxt = caption({ textAlign: "center" });
  const button = priceButton({ width: 170, name: `revengeBtn${kind}`, effVisible: false });
  const root = column(
    { flex: 1, gap: spacing.xs, align: "center" },
    bodyText(`revenge_way_${kind}`, { textAlign: "center", bold: true }),
    rewards,
    leftTxt,
    button,
  );
  return { root, rewards, leftTxt, button };
}

const revengeSkin = skin("RevengePop", () => {
  const foeList = list({ renderer: RevengeFoeItem, gap: spacing.xs, requireSelection: true });
  const tipView = emptyListTip();
  // Mapped in the order of `REVENGE_KINDS`, which is 0 then 1, so that `ways[kind]` finds the
  // right column by index.
  const ways = REVENGE_KINDS.map(way);
  const frameGroup = popGroup(
    "revenge_title",
    group({ height: 320 }, scroller(foeList).set({ left: 0, right: 0, top: 0, bottom: 0 }), tipView),
    divider(),
    row({ gap: spacing.sm, align: "start" }, ...ways.map(({ root }) => root)),
  );
  return { root: frameGroup, parts: { frameGroup, foeList, tipView, ways } };
});

/** Whoever has robbed the player, and two ways to get even. A subclass knows the mode. */
export abstract class RevengePop extends BasePopFrame<PartsOf<typeof revengeSkin>> {
  /** @param uid Whom to show chosen, if not the last one. */
  private uid: number | undefined;

  constructor(
    id: string,
    private readonly event: SignalName,
    private readonly bounties: string,
  ) {
    super(id, revengeSkin);
  }

  override preData(uid?: number): void {
    this.uid = uid;
  }

  protected abstract record(): RevengeRecord;
  protected abstract send(uid: number, kind: RevengeKind): void;

  /** Hook: what a preview pays to this player. */
  protected prizeOf(preview: string): GoodsAmount[] {
    return previewGoods(preview);
  }

  protected override initData(): void {
    for (const kind of REVENGE_KINDS) {
      const { button, rewards } = this.parts.ways[kind] ?? {};
      if (!button || !rewards) continue;
      // With bounties "x" the kinds 0 and 1 ask for the previews "x_1" and "x_2", which a subclass
      // may adapt through `prizeOf`.
      rewards.goods = this.prizeOf(revengeGoods(this.bounties, kind));
      this.onTap(button, () => this.take(kind));
    }
    this.refreshOn([this.event], this.updateView);
    this.updateView();
    const { foeList } = this.parts;
    // Needs the index that `updateView` has just set, so that a foe far down the list is in sight
    // at once.
    foeList.scrollToIndex(foeList.selectedIndex);
  }

  private updateView(): void {
    const { foeList, tipView, ways } = this.parts;
    const record = this.record();
    // Whoever robs the player meanwhile comes first, and must not take the place of the one who is chosen.
    const chosen = foeList.selectedItem?.uid ?? this.uid;
    foeList.items = record.foes;
    // Searched by uid because indexes shift: with B chosen in [A, B], a new robber C gives [C, A,
    // B] and moves B from 1 to 2. A missing uid yields -1, which becomes the first row.
    foeList.selectedIndex = Math.max(
      0,
      record.foes.findIndex(({ uid }) => uid === chosen),
    );
    tipView.visible = record.foes.length === 0;
    for (const kind of REVENGE_KINDS) {
      const price = revengePrice(kind);
      const { button, leftTxt } = ways[kind] ?? {};
      // An unknown price leaves the button as it was until a later refresh.
      if (button && price !== undefined) {
        button.price = { tid: Currency.point, count: price };
        // Spent tries do not disable the button; a tap then explains itself through the tip in
        // `take`.
        button.enabled = record.foes.length > 0;
      }
      // Clamped, since a use count above the daily limit, such as 3 of 2, would read as -1.
      if (leftTxt) leftTxt.text = Language.getString("revenge_left", Math.max(0, revengeLeft(record, kind)));
    }
  }

  private take(kind: RevengeKind): void {
    const foe = this.parts.foeList.selectedItem;
    if (!foe) return;
    if (revengeLeft(this.record(), kind) <= 0) {
      showTip("yaochi16");
      return;
    }
    if (App.playerVo.point < (revengePrice(kind) ?? 0)) {
      OutputAlert.show(Currency.point);
      return;
    }
    // Nothing waits for a reply here: the tip and the closing follow the request directly.
    this.send(foe.uid, kind);
    showTip("yaochi17");
    this.dispose();
  }
}
