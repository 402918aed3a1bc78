/*
 * Shows today's envelope in one of two groups, shut or opened, and can lead on to the view of all
 * days when it is closed. A tap on the shut envelope only sends the request; the switch to the
 * opened group comes when RED_ENVELOPES_UP makes updateView read the new data. The same update
 * runs at the change of day, so an open popup moves on to the next envelope or goes away.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { PlayerMsgProxy } from "@/core/player/PlayerMsgProxy";
import { FEN_PER_YUAN } from "@/core/player/protocol";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { DateUtil } from "@/core/utils/DateUtil";
import { column, image, type PartsOf, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { bodyText, figure, footer, hint, primaryButton, spacing } from "@/widgets/theme";
import { EnvelopeOp } from "../protocol";
import { isOpened } from "../rules";

const SIDE = 200;

const envelope = (state: "bag" | "open") =>
  image(`redbaggift_json.red_envelopes_${state}_png`, { width: SIDE, height: SIDE });

const tipsSkin = skin("RedEnvelopesTips", () => {
  const closeGroup = column({ align: "center", touchThrough: false }, envelope("bag"), hint("envelope_tap"));
  const amountLab = figure();
  const descLab = bodyText("red_envelopes31", { textAlign: "center" });
  const getBtn = primaryButton("red_envelopes15");
  const openGroup = column(
    { gap: spacing.md, align: "center", visible: false },
    envelope("open"),
    amountLab,
    descLab,
    footer(getBtn),
  );
  const frameGroup = popGroup("envelope_title", closeGroup, openGroup);
  return { root: frameGroup, parts: { frameGroup, closeGroup, openGroup, amountLab, getBtn } };
});

/** Today's envelope: shut, and once it has been opened, what it held. */
export class RedEnvelopesTips extends BasePopFrame<PartsOf<typeof tipsSkin>> {
  /**
   * Set by preData and read when the player closes the popup. It stays false when the popup is
   * opened without the argument, as from a day's item.
   */
  private leadsOn = false;

  constructor() {
    super("RedEnvelopesTips", tipsSkin);
  }

  /** @param leadsOn Whether the envelopes of all days come up once the player closes it. */
  override preData(leadsOn = false): void {
    this.leadsOn = leadsOn;
  }

  override __closeBtnHandler(): void {
    // The follow-up has to be handed to own before the base handler starts the closing. The
    // isCloseing test keeps a second press from adding it again.
    if (this.leadsOn && !this.isCloseing) this.own(() => SwitchHelps.openRedEnvelopes());
    super.__closeBtnHandler();
  }

  protected override initEvent(): void {
    this.onTap(this.parts.closeGroup, () => PlayerMsgProxy.senRedEnvelopesSignin(EnvelopeOp.Open));
    // The envelope has already been opened by now, so this button claims nothing and takes the
    // same way out as the close button, including the lead-on.
    this.onTap(this.parts.getBtn, this.__closeBtnHandler);
    this.refreshOn([GEvent.RED_ENVELOPES_UP, QVEvent.UPDATE_HOUR24], this.updateView);
  }

  protected override initData(): void {
    this.updateView();
  }

  private updateView(): void {
    const { redEnvelopesInfo } = App.redEnvelopes;
    const today = DateUtil.getDayNumber2();
    // After the last day's end it can't be opened any more.
    if (today === 0) {
      this.dispose();
      // Without leaving here, the lines below would look up day 0, which has no envelope.
      return;
    }
    const wasOpened = isOpened(redEnvelopesInfo, today);
    this.parts.closeGroup.visible = !wasOpened;
    this.parts.openGroup.visible = wasOpened;
    // The field name is built from the day, so day 3 reads m_3. The label is also written while
    // the envelope is shut, when it is hidden with its group.
    this.parts.amountLab.text = Language.getString("envelope_yuan", yuanText(redEnvelopesInfo[`m_${today}`]));
  }
}

/**
 * Turns fen into yuan with two decimals: at 100 fen to the yuan, 888 gives 8.88. A day without an
 * amount comes in as undefined and gives 0.00.
 */
export const yuanText = (fen = 0): string => (fen / FEN_PER_YUAN).toFixed(2);
