/*
 * Offers a caught player the channels on which he can call for help, one row for each. A row shows
 * how long its channel must still rest, and a tap either explains why the call cannot be made or
 * sends it through BlackFactoryMsgProxy. The rests and the captivity are read from App.blf each
 * time, and the popup closes itself when an update finds the player free.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { DateUtil } from "@/core/utils/DateUtil";
import { list, type PartsOf, skin } from "@/engine";
import { ChatType } from "@/social/chat/ChatType";
import { popGroup } from "@/widgets/frame/PopGroup";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { bodyText, rowPlate, smallPrimaryButton, spacing } from "@/widgets/theme";
import { BlackFactoryMsgProxy } from "../BlackFactoryMsgProxy";

/**
 * The order here is the order of the rows. A further channel also needs its btf_46_ text, and a
 * look at refusalOf, which treats any channel it does not name as the band's.
 */
const CHANNELS = [ChatType.CHANNEL_13, ChatType.CHANNEL_11, ChatType.CHANNEL_17];

const rowSkin = skin("BlackFactoryRescueItem", () => {
  const infoTxt = bodyText({ flex: 1 });
  const helpBtn = smallPrimaryButton("btf_45");
  return { root: rowPlate({ gap: spacing.sm, padding: spacing.sm }, infoTxt, helpBtn), parts: { infoTxt, helpBtn } };
});

/** Why nobody would hear the player on a channel. */
function refusalOf(channel: number): string | undefined {
  if (channel === ChatType.CHANNEL_11) return App.cp.cpInfo.isMarried ? undefined : "CP51";
  if (channel === ChatType.CHANNEL_13) return App.family.isJoin ? undefined : "public263";
  // Being in a band is asked before its size, so that a player without one gets the fitting
  // reason. A count of 1 is refused with btf_59, and 2 is enough.
  if (!App.bt.isJoin) return "public277";
  return App.blf.getTeamMemberNum() > 1 ? undefined : "btf_59";
}

class BlackFactoryRescueItem extends BaseItemRenderer<number, PartsOf<typeof rowSkin>> {
  constructor() {
    super(rowSkin);
  }

  protected override initEvent(): void {
    // Reads the channel at the tap. The test is for truth, so a channel numbered 0 would count as
    // no data.
    this.onTap(this.parts.helpBtn, () => this.data && this.call(this.data));
    // The heartbeat is needed because the rest runs down with time alone, with no update to
    // announce it.
    this.refreshOn([GEvent.BLACK_FACTORY_UPDATE, QVEvent.HEARTBEAT]);
  }

  protected override dataChanged(channel: number): void {
    const rest = App.blf.getHelpRestTime(channel);
    const name = Language.getString(`btf_46_${channel}`);
    // The rest is in seconds, and at 0 the row shows the bare name of the channel.
    this.parts.infoTxt.text = rest > 0 ? Language.getString("btf_47", name, DateUtil.formatDateBySec5_3(rest)) : name;
  }

  private call(channel: number): void {
    const refusal = refusalOf(channel);
    const rest = App.blf.getHelpRestTime(channel);
    // A refusal comes before the rest: waiting would not help somebody whom nobody can hear.
    if (refusal) showTip(refusal);
    else if (rest > 0) showTip("btf_48", DateUtil.formatDateBySec5_3(rest));
    else BlackFactoryMsgProxy.sendHelp(channel);
  }
}

const popSkin = skin("BlackFactoryRescuePop", () => {
  const channels = list({ renderer: BlackFactoryRescueItem, gap: spacing.xs });
  const frameGroup = popGroup("btf_49", channels);
  return { root: frameGroup, parts: { frameGroup, channels } };
});

/** Whom a caught player can call for help. It closes once he is free. */
export class BlackFactoryRescuePop extends BasePopFrame<PartsOf<typeof popSkin>> {
  constructor() {
    super("BlackFactoryRescuePop", popSkin);
  }

  protected override initData(): void {
    // The list is fixed, so it is filled once here; later changes concern only the rows, which
    // refresh themselves.
    this.parts.channels.items = CHANNELS;
    this.addGevent(GEvent.BLACK_FACTORY_UPDATE, () => {
      // Updates arrive for other reasons too, so the popup stays open while the player is still
      // caught.
      if (!App.blf.isCaught) this.dispose();
    });
  }
}
