/*
 * Draws one card of the box row: picture, name, time, button and help bar. Nothing about the box
 * is stored here; held and state are worked out afresh from App.family.hunterInfo and the server
 * clock whenever they are read. A heartbeat draws the card again, so the passing of time alone can
 * change its state. The state then picks an entry in ACTIONS, which decides both the button's
 * label and what act sends.
 */
import { App } from "@/core/App";
import { checkReachByCondType } from "@/core/conditions/addCondition";
import { PrivilegeHelp } from "@/core/conditions/PrivilegeHelp";
import { QVEvent } from "@/core/events/QVEvent";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { DateUtil } from "@/core/utils/DateUtil";
import { StringUtil } from "@/core/utils/StringUtil";
import { column, group, image, type PartsOf, skin } from "@/engine";
import { shakeBox } from "@/widgets/effects/shakeBox";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { TapGuard } from "@/widgets/kit/TapGuard";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { caption, lock, ONE_LINE, progressBar, rowPlate, smallPrimaryButton, spacing } from "@/widgets/theme";
import { getFamilyHunterBox } from "../hunterArt";
import { BoxOp, HunterRequest } from "../protocol";
import { BoxState, boxReadyAt, boxStateOf, mostSpeedUps, privilegeRow, slotRow } from "../rules";

const CARD = { width: 118, height: 196 } as const;
const BOX = 76;
/** Faint, it shows what a slot is for. */
const PLAINEST = 1;
const MISSING_ALPHA = 0.2;
/**
 * The anchor sits in the middle, so that turning or scaling the box works from its centre; x and y
 * of 38 then put its corner back at 0.
 */
const PIVOT = { anchorOffsetX: BOX / 2, anchorOffsetY: BOX / 2 } as const;

const itemSkin = skin("FamilyHunterItem", () => {
  const nameTxt = caption({ ...ONE_LINE, bold: true });
  const boxImg = image({ width: BOX, height: BOX, x: BOX / 2, y: BOX / 2, ...PIVOT });
  const lockImg = lock({ horizontalCenter: 0, verticalCenter: 0, visible: false });
  const timeTxt = caption({ textAlign: "center" });
  const actBtn = smallPrimaryButton("familyhunter02", { width: 100 });
  const helpBar = progressBar({ tone: "jade", labelled: true, width: 100 });
  const plate = rowPlate(
    { ...CARD, padding: 0 },
    column(
      { flex: 1, alignSelf: "stretch", gap: spacing.xs, align: "center", padding: [spacing.md, 6] },
      nameTxt,
      group({ width: BOX, height: BOX }, boxImg, lockImg),
      timeTxt,
      actBtn,
      helpBar,
    ),
  );
  return { root: plate, parts: { nameTxt, boxImg, lockImg, timeTxt, actBtn, helpBar } };
});

/**
 * A state without an entry here, such as Helped, has no button and sends nothing.
 */
const ACTIONS: Partial<Record<BoxState, { op: BoxOp; key: string }>> = {
  [BoxState.Shut]: { op: BoxOp.Start, key: "familyhunter02" },
  [BoxState.Waiting]: { op: BoxOp.Ask, key: "familyhunter03" },
  [BoxState.Ready]: { op: BoxOp.Open, key: "familyhunter_open" },
};

/** A slot for a box from the hunt, by its number from 1. */
export class FamilyHunterItem extends BaseItemRenderer<number, PartsOf<typeof itemSkin>> {
  private readonly guard = new TapGuard();
  private isShaking = false;

  constructor() {
    super(itemSkin);
  }

  protected override initEvent(): void {
    this.onTap(this.parts.actBtn, this.act);
    // The card itself leads to the VIP page only while the lock shows, so a tap on an open slot or
    // on one with a box does nothing here.
    this.onTap(this, () => this.parts.lockImg.visible && SwitchHelps.openVip());
    this.refreshOn([QVEvent.HEARTBEAT]);
    if (App.gamesetting.tweenPlay) TweenPlugin.showListItemTween(this, this.itemIndex);
  }

  /**
   * Slots count from 1 and boxs from 0, so slot 3 reads boxs[2]. Without data the index is -1,
   * which yields undefined, the same as an empty slot.
   */
  private get held() {
    return App.family.hunterInfo.boxs?.[(this.data ?? 0) - 1];
  }

  private get state(): BoxState {
    const { invite = [] } = App.family.hunterInfo;
    return boxStateOf(this.held, invite, App.clock.serverSecond, checkReachByCondType);
  }

  protected override dataChanged(slot: number): void {
    const { nameTxt, boxImg, lockImg, timeTxt, actBtn } = this.parts;
    const { held: box, state } = this;
    const row = slotRow(slot);
    const isOpen = PrivilegeHelp.isReachByTemp(row);
    const kind = privilegeRow(box?.privilegeid)?.sonType;
    const action = ACTIONS[state];
    // A box already in the slot keeps the lock away, even if the player's privilege does not reach
    // the slot.
    lockImg.visible = !isOpen && !box;
    boxImg.set({ source: getFamilyHunterBox(kind ?? PLAINEST), alpha: kind ? 1 : MISSING_ALPHA });
    // Kinds count from 1 in a comma-separated text, so kind 2 takes the entry at index 1; a kind
    // past the end gives an empty name.
    nameTxt.richText = kind ? (Language.getString("familyhunter19").split(",")[kind - 1] ?? "") : "";
    actBtn.visible = action !== undefined;
    if (action) actBtn.label = Language.getString(action.key);
    showRedPoint(actBtn, action !== undefined);
    this.shake(state === BoxState.Ready);
    this.showHelp();
    timeTxt.text = box ? this.timeText() : this.emptyText(isOpen, row?.condictionValue);
  }

  /** The slot is drawn anew with every second, and the box shakes on. */
  private shake(isReady: boolean): void {
    if (isReady === this.isShaking) return;
    this.isShaking = isReady;
    shakeBox(this.parts.boxImg, isReady);
  }

  private emptyText(isOpen: boolean, grade = 0): string {
    return isOpen
      ? Language.getString("familyhunter_empty")
      : Language.getString("familyhunter01", StringUtil.getVipStr(grade));
  }

  private timeText(): string {
    const { held: box, state } = this;
    // Ready is tested before the subtraction below, so a finished box shows its words rather than
    // a zero or negative time.
    if (!box || state === BoxState.Ready) return Language.getString("familyhunter_ready");
    if (state === BoxState.Shut) return DateUtil.formatDateBySec5_3(Number(privilegeRow(box.privilegeid)?.p2 ?? 0));
    // Rounding up shows 0.2 seconds left as 1, not as 0.
    return DateUtil.formatDateBySec5_3(Math.ceil(boxReadyAt(box) - App.clock.serverSecond));
  }

  private showHelp(): void {
    const { held: box, state } = this;
    const { helpBar } = this.parts;
    // Visibility is set before the early return, so that a slot which has lost its box does not
    // keep an old bar.
    helpBar.visible = state === BoxState.Helped;
    if (!box) return;
    const { count = 0 } = box;
    const most = mostSpeedUps(box);
    helpBar.set({
      maximum: most,
      value: count,
      labelFunction: () => Language.getString("familyhunter_helps", count, most),
    });
  }

  private act(): void {
    const action = ACTIONS[this.state];
    // The guard is asked last, so a tap that has nothing to send does not use it up.
    if (this.held && action && this.guard.accept()) {
      App.socket.sendArgs(HunterRequest.box, action.op, this.held.boxid);
    }
  }
}
