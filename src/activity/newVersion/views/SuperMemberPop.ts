/*
 * Fills a popup with a membership code and the rewards of the record's first tier. The record's
 * `p3` and `p4` choose between two ways: either a tap on the local picture opens the address, or
 * the address is asked for this server's own code, which goes into a second icon. Without a record
 * nothing is filled in, and without an address the local picture and the rewards are all there is.
 */
import { FunnyMsgProxy } from "@/activity/model/FunnyMsgProxy";
import { TierStatus } from "@/activity/model/protocol";
import { isClaimedOut } from "@/activity/model/rules";
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { iconPath } from "@/core/resources/iconPath";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { CENTER, group, type PartsOf, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { iconView } from "@/widgets/items/BaseIconView";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { caption, insetPanel, sectionHeading } from "@/widgets/theme";
import { memberAddress } from "../memberAddress";

const getSuperMember = iconPath("member");
const CODE = { ...CENTER, width: 220, height: 220 };
const SUCCESS = 0;

const superMemberSkin = skin("SuperMemberPop", () => {
  const qrCodeIcon = iconView(CODE);
  const qrCodeIconExternal = iconView(CODE);
  const itemGroup = rewardStrip();
  const frameGroup = popGroup(
    "member_title",
    group({ height: 240 }, qrCodeIcon, qrCodeIconExternal),
    caption("member_hint", { textAlign: "center" }),
    insetPanel(sectionHeading("member_rewards"), itemGroup),
  );
  return { root: frameGroup, parts: { frameGroup, qrCodeIcon, qrCodeIconExternal, itemGroup } };
});

/** The offer of premium membership: a code to scan, its own or the server's, and what members get. */
export class SuperMemberPop extends BasePopFrame<PartsOf<typeof superMemberSkin>> {
  constructor() {
    super("SuperMemberPop", superMemberSkin);
  }

  protected override initData(): void {
    const record = App.funny.getSuperMemberVo();
    if (!record) return;
    const { qrCodeIcon, qrCodeIconExternal, itemGroup } = this.parts;
    const { p3: isFetched, p4: address } = record;
    const [gift] = record.bagList;
    // A record may have no tier, so the gift is tested before `isClaimedOut` reads its counts;
    // nothing is then marked as claimed.
    const update = () => itemGroup.set({ claimed: gift !== undefined && isClaimedOut(gift) });
    // `||` also replaces a banner number of 0, so picture 1 is the fallback for both zero and a
    // missing value.
    qrCodeIcon.icon = getSuperMember(record.backbanner || 1);
    itemGroup.goods = gift?.rewardGoodsList;
    this.refreshOn([GEvent.FUNNY_USER_UPDATE], update);
    update();
    if (!address) return;
    if (!isFetched) {
      this.onTap(qrCodeIcon, () => {
        globalThis.vyrPlatSdk?.openUrl(address);
        // Whoever joins is welcomed at once.
        if (gift?.status === TierStatus.Claimable) FunnyMsgProxy.sendReceiveReward(gift.id);
      });
      return;
    }
    // The id is 0 while there is no server data. For server 7, an address that already has a query
    // gains `&serverId=7`, one without gains `?serverId=7`.
    const url = memberAddress(address, App.handover.serverData?.id ?? 0);
    App.platform.request({ url, requestType: "POST" }, ({ code, data }) => {
      // The answer can arrive after the popup has been closed, so `disposed` is tested before the
      // icon is touched. Any other code leaves the second icon as it was.
      if (code === SUCCESS && !this.disposed) qrCodeIconExternal.icon = String(data);
    });
  }
}
