/*
 * Lists the players who can be challenged for a puppet slot and sends the challenge for the one
 * chosen. Opening the popup asks for new data and at once draws the list already held;
 * FIND_FAIRY_DIRT_REBIRTH draws it again. The slot is not passed in: a row reads selTid from the
 * shared dirtRebirthInfo, so it has to be set before a row is tapped. Looking for other players is
 * held back until REFRESH_SECONDS have passed since the last time.
 */
import { App } from "@/core/App";
import { CommonMsgProxy } from "@/core/common/CommonMsgProxy";
import { showTip } from "@/core/common/notices";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { Alert } from "@/core/ui/Alert";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { DateUtil } from "@/core/utils/DateUtil";
import { StringUtil } from "@/core/utils/StringUtil";
import { BoxCoin } from "@/draw/things/protocol";
import { column, list, type PartsOf, row, scroller, skin } from "@/engine";
import { personHead } from "@/social/people/personHead";
import { popGroup } from "@/widgets/frame/PopGroup";
import { smallIcon } from "@/widgets/items/SmallIcon";
import { BaseListTween } from "@/widgets/lists/BaseListTween";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import {
  bodyText,
  footer,
  heading,
  ONE_LINE,
  rowPlate,
  secondaryButton,
  smallPrimaryButton,
  spacing,
  valueText,
} from "@/widgets/theme";
import { FindFairyMsgProxy } from "../../FindFairyMsgProxy";
import { PUPPETS_UI_DATA, type PuppetCandidate, PuppetOp } from "../../protocol";
import { puppetFormulas, REFRESH_SECONDS } from "../../rules/puppets";

const LAST_SLIDING_ROW = 6;

const rowSkin = skin("FFDirtRebirthCatchItem", () => {
  const head = personHead();
  const nameLab = heading({ ...ONE_LINE, textAlign: "left" });
  const capLab = bodyText({ ...ONE_LINE, textAlign: "left" });
  const rateLab = valueText(ONE_LINE);
  const catchBtn = smallPrimaryButton("ff_55");
  const mainGroup = rowPlate(
    head,
    column({ flex: 1, gap: 2 }, nameLab, capLab, row({ gap: 4 }, smallIcon({ goodsTid: BoxCoin.puppetSand }), rateLab)),
    catchBtn,
  );
  return {
    root: mainGroup,
    parts: { mainGroup, head, nameLab, capLab, rateLab, catchBtn },
  };
});

/** A player whose likeness may be taken. */
class FFDirtRebirthCatchItem extends BaseItemRenderer<PuppetCandidate, PartsOf<typeof rowSkin>> {
  private readonly motion = new BaseListTween(LAST_SLIDING_ROW);

  constructor() {
    super(rowSkin);
  }

  protected override initEvent(): void {
    // The row creates its own motion, so it also has to see to its disposal.
    this.own(() => this.motion.dispose());
    this.onTap(this.parts.catchBtn, this.catch);
  }

  protected override dataChanged(player: PuppetCandidate): void {
    const { head, nameLab, capLab, rateLab } = this.parts;
    head.player = player;
    nameLab.text = player.name;
    capLab.text = Language.getString("ff_puppet_cap", StringUtil.formatNumber_8(player.cap));
    rateLab.text = Language.getString("ff_puppet_rate", puppetFormulas.getDirtRebirthIncomeByCap(player.cap));
    // The row is registered with its present index before the tween starts, and this happens again
    // whenever it is given data.
    this.motion.registerTarget(this, this.itemIndex);
    this.motion.enterTween();
  }

  /** A weaker likeness takes the place of the present one only after a question. */
  private catch(): void {
    // Slot and player are fixed at the tap, so a confirmed challenge goes to the pair the question
    // was about, even if the row gets other data or selTid changes while the question is open.
    const { selTid } = App.ff.dirtRebirthInfo;
    const { data: foe } = this;
    if (!foe) return;
    const challenge = () => {
      // Tested when the challenge is about to be sent and not at the tap, since the scene may have
      // changed while the question was open.
      if (App.scene.isCanSwitc()) FindFairyMsgProxy.puppet(PuppetOp.Challenge, selTid, foe.uid);
    };
    // An empty slot counts as 0, so there the challenge goes out without a question. Against a
    // puppet of 5000, a player of 4999 raises the question and one of 5000 does not.
    const isWeaker = foe.cap < (App.ff.getPuppet(selTid)?.cap ?? 0);
    if (isWeaker) Alert.show(Language.getString("ff_53"), { confirm: challenge });
    else challenge();
  }
}

const popSkin = skin("FFDirtRebirthCatchPop", () => {
  const foeList = list({ renderer: FFDirtRebirthCatchItem, gap: spacing.sm });
  const refreshBtn = secondaryButton("shop4");
  const frameGroup = popGroup("ff_55", { width: 500 }, scroller({ height: 560 }, foeList), footer(refreshBtn));
  return { root: frameGroup, parts: { frameGroup, foeList, refreshBtn } };
});

/** The players who can be fought for their likeness, the strongest first. */
export class FFDirtRebirthCatchPop extends BasePopFrame<PartsOf<typeof popSkin>> {
  constructor() {
    super("FFDirtRebirthCatchPop", popSkin);
  }

  protected override initEvent(): void {
    this.onTap(this.parts.refreshBtn, this.refresh);
    this.refreshOn([GEvent.FIND_FAIRY_DIRT_REBIRTH], this.updateView);
  }

  /** They have grown since they were found. */
  protected override initData(): void {
    // The drawing below does not wait for this request, so the popup shows the list already held
    // in the meantime.
    CommonMsgProxy.getUiData(PUPPETS_UI_DATA);
    this.updateView();
  }

  private updateView(): void {
    // The sort works in place, so it is done on a copy; otherwise it would reorder the array that
    // getPuppetCatchList hands out.
    this.parts.foeList.items = [...App.ff.getPuppetCatchList()].sort((a, b) => b.cap - a.cap);
  }

  private refresh(): void {
    // What remains of the waiting time, in seconds. If the last search was at second 1000 and the
    // wait were 60, second 1045 leaves 15 and shows the tip, while second 1060 leaves 0 and sends
    // the request.
    const wait = App.ff.getCatchRefreshTime() + REFRESH_SECONDS - App.clock.serverSecond;
    if (wait > 0) showTip("shop41", DateUtil.formatDateBySec5_3(wait));
    else FindFairyMsgProxy.dirtRebirthRefresh();
  }
}
