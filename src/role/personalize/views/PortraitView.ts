/*
 * Drives a page for one kind of portrait, with the data and requests behind a Portraits object, so
 * the same view serves any kind. Choosing a group fills the entry list, and choosing an entry
 * redraws the details; the buttons act on the entry selected at the time of the tap. Events redraw
 * the rows in place, and the lists are rebuilt only when the number of entries has changed.
 */
import { confirmItemShow } from "@/advance/shared/confirmItemShow";
import { itemShowSlot } from "@/advance/shared/slots";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { GEvent } from "@/core/events/GEvent";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { Alert } from "@/core/ui/Alert";
import { msgTip } from "@/core/ui/msgTip";
import { BaseUI } from "@/core/ui/views/BaseUI";
import type { PartsOf } from "@/engine";
import { TapGuard } from "@/widgets/kit/TapGuard";
import { relist } from "@/widgets/rows/relist";
import { type Portraits, shikigamiStars } from "../Portraits";
import { PortraitPart } from "../protocol";
import { hasStars, isShikigamiBound, nextGradeCost, portraitAttrs } from "../rules";
import { LIVELY, type PortraitGroup } from "./HeadBtnItem";
import { portraitViewSkin } from "./PortraitView.skin";

/** Besides what an entry costs: a head shows in the frame in use, and a frame round the head in use. */
const WORN_EVENTS = [GEvent.UPDATEHEAD_INFO, GEvent.UPDATEHEADBOX_INFO, GEvent.GOODS_UPDATE, GEvent.POINT_CHANGE];
const EXCHANGE_PROMPT = 17;
/** The go-to link of a portrait in the chat. */
const CHAT_JUMP = 25;

/** Lists heads or head frames by group, and activates, raises, uses and shows off the chosen one. */
export class PortraitView extends BaseUI<PartsOf<typeof portraitViewSkin>> {
  private readonly guard = new TapGuard();
  /**
   * The number of entries at the last listing, which __updateInfo compares with the present one to
   * notice a newly visible entry.
   */
  private listedEntries = 0;

  constructor(
    id: string,
    private readonly portraits: Portraits,
  ) {
    super(id, portraitViewSkin);
  }

  protected override initEvent(): void {
    const { groupList, entryList, useBtn, raiseBtn, showBtn } = this.parts;
    this.addEnginEvent(groupList, "change", this.__selectedHandler);
    this.addEnginEvent(entryList, "change", () => this.withEntry(this.showEntry));
    this.onTap(useBtn, () => this.withEntry((row) => this.portraits.use(row)));
    this.onTap(raiseBtn, () => this.withEntry(this.raise));
    this.onTap(showBtn, () => this.withEntry(this.__showHandler));
    // The portraits' own event may be one of WORN_EVENTS; the set keeps it from being subscribed
    // twice.
    this.refreshOn([...new Set([this.portraits.event, ...WORN_EVENTS])], this.__updateInfo);
  }

  protected override initData(): void {
    this.listGroups();
    this.parts.groupList.selectedIndex = 0;
    // Called outright, so that the entries are filled whether or not setting the index from code
    // raises a change event.
    this.__selectedHandler();
  }

  private listGroups(): void {
    const entries = this.portraits.entries();
    this.listedEntries = entries.length;
    this.parts.groupList.items = groupsOf(entries);
  }

  /** A hidden entry comes to light with its token, which may drop while the page is open. */
  private relistEntries(): void {
    const { groupList, entryList } = this.parts;
    // Read before listGroups replaces the items. The type is kept rather than the index, since a
    // new group may shift the positions.
    const shown = groupList.selectedItem?.type;
    this.listGroups();
    // If the group is gone, findIndex gives -1 and the first group is chosen instead.
    groupList.selectedIndex = Math.max(
      0,
      groupList.items.findIndex(({ type }) => type === shown),
    );
    relist(entryList, this.portraits.sorted(groupList.selectedItem?.rows ?? []));
  }

  /**
   * Runs the action on the selected entry, or does nothing without one. The methods are passed
   * unbound, so `call` supplies their `this`.
   */
  private withEntry(action: (row: UpgradeTemp) => void): void {
    const row = this.parts.entryList.selectedItem;
    if (row) action.call(this, row);
  }

  private __selectedHandler(): void {
    const { groupList, entryList } = this.parts;
    // A group's rows are sorted when it is chosen, not on each update.
    entryList.items = this.portraits.sorted(groupList.selectedItem?.rows ?? []);
    entryList.selectedIndex = 0;
    this.withEntry(this.showEntry);
  }

  /** The order stays, so that the chosen entry does not move away under the finger. */
  private __updateInfo(): void {
    // Relisting comes first, so that the redraw and the details below work on the new rows.
    if (this.portraits.entries().length !== this.listedEntries) this.relistEntries();
    for (const row of [...this.parts.groupList.rows, ...this.parts.entryList.rows]) row.redraw();
    this.withEntry(this.showEntry);
  }

  private showEntry(row: UpgradeTemp): void {
    const { preview, nameTxt, powerTxt, sourceTxt, showBtn, attrs, cost, useBtn, raiseBtn, maxImg } = this.parts;
    const { portraits } = this;
    const grade = portraits.gradeOf(row);
    // The present grade against the one after it. Either may be missing, which is why the power
    // below falls back from `now` to `next`.
    const [now, next] = [portraitAttrs(row, grade), portraitAttrs(row, grade + 1)];
    const price = nextGradeCost(row, grade);
    preview.show(row);
    // A head that is not yet owned is named with grade 1 instead of 0; the other kinds show their
    // grade as it is.
    nameTxt.text = Language.getString(
      "personalize05",
      row.name ?? "",
      portraits.part === PortraitPart.Head ? grade || 1 : grade,
    );
    powerTxt.richText = Language.getString("personalize_power", (now ?? next)?.attrcap ?? 0);
    sourceTxt.text = sourceOf(row);
    attrs.compare(now, next);
    cost.cost = price;
    // Showing off needs an owned entry whose p7 is 1, and a filled itemShowSlot.
    showBtn.visible = grade > 0 && Number(row.p7) === 1 && itemShowSlot.get() !== undefined;
    useBtn.visible = grade > 0 && !portraits.isInUse(row);
    maxImg.visible = grade >= row.maxgrade;
    // Without a price for a next grade the button is hidden, and the count of 0 in its label is
    // not seen.
    raiseBtn.set({
      visible: price !== undefined,
      label: Language.getString(raiseLabel(row, grade), price?.count ?? 0),
    });
    showRedPoint(raiseBtn, portraits.canRaise(row));
  }

  /**
   * Activates or raises the entry. The star condition is tested first, and its message is the
   * entry's own description; then come the tap guard and the cost, and for shikigami-bound entries
   * a question before the request is sent.
   */
  private raise(row: UpgradeTemp): void {
    if (!hasStars(row, shikigamiStars)) {
      msgTip(row.desc ?? "");
      return;
    }
    // The order matters: a tap that the guard turns down does not reach the cost check.
    if (!this.guard.accept() || !this.parts.cost.check()) return;
    const confirm = () => this.portraits.raise(row);
    if (!isShikigamiBound(row)) {
      confirm();
      return;
    }
    // The grade picks the wording: one question for a first activation, another for a further
    // grade. Both name the count of the next grade's cost.
    const grade = this.portraits.gradeOf(row);
    const question = Language.getString(
      grade > 0 ? "personslize07_2" : "personslize07_1",
      nextGradeCost(row, grade)?.count ?? 0,
    );
    Alert.show(question, { confirm, promptKey: EXCHANGE_PROMPT });
  }

  private __showHandler(row: UpgradeTemp): void {
    const entry = { mt: row.masType, st: row.sonType, gr: this.portraits.gradeOf(row), p1: costGoodsOf(row) };
    const star = row.masType === PortraitPart.Head ? 1 : 0;
    confirmItemShow({ ...entry, star, cap: 1, jt: CHAT_JUMP, sw: 0, p2: 0, p3: 0, p4: 0 }, App.player);
  }
}

/**
 * parseInt stops at the first character that is not a digit, so only the leading goods id of the
 * cost is read. A missing cost gives 0.
 */
const costGoodsOf = ({ cost = "0" }: UpgradeTemp): number => Number.parseInt(cost, 10);

function groupsOf(entries: readonly UpgradeTemp[]): PortraitGroup[] {
  const groupOf = ({ p6 = 0 }: UpgradeTemp) => Number(p6);
  // Sorted as numbers; the default sort compares text and would put 10 before 2.
  const types = [...new Set(entries.map(groupOf))].sort((a, b) => a - b);
  // Lively entries are listed a second time in a group of their own, which comes last and is left
  // out when empty. They stay in their p6 group as well.
  const lively = entries.filter(({ masType, sonType }) => App.player.isEffectFeature(masType, sonType));
  return [
    ...types.map((type) => ({ type, rows: entries.filter((row) => groupOf(row) === type) })),
    ...(lively.length > 0 ? [{ type: LIVELY, rows: lively } as const] : []),
  ];
}

function sourceOf(row: UpgradeTemp): string {
  // Bound entries and those without a cost explain themselves by their description; the others
  // name the source of the goods they cost, or nothing if it has none.
  if (isShikigamiBound(row) || !row.cost) return row.desc ?? "";
  const source = TemplateManager.getGoodsTempsById(costGoodsOf(row))?.outsrc;
  return source ? Language.getString("public019", source) : "";
}

function raiseLabel(row: UpgradeTemp, grade: number): string {
  if (isShikigamiBound(row)) return "personalize_exchange";
  return grade > 0 ? "upgradecard1" : "public153";
}
