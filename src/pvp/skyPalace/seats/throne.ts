/*
 * Takes the player from a tap on the throne to a challenge sent to the server. challengeEmperor
 * works through the reasons to refuse, each with its own tip, and then opens an alert; confirming
 * it leads to spendToken, which counts the tokens again and either sends the challenge or opens
 * the pack from thronePack. The seat record, the token count and the pack are read afresh from App
 * at each step, so nothing is kept between calls.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { isGPackCanShowByTemp } from "@/core/conditions/giftPackConditions";
import { IndulgenceGiftCate } from "@/core/config/IndulgenceGiftCate";
import type { GiftPackTemp } from "@/core/config/rows";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { isopen } from "@/core/switches/switchTests";
import { Language } from "@/core/text/Language";
import { Alert } from "@/core/ui/Alert";
import { Color } from "@/core/utils/Color";
import { LingXiaoMsgProxy } from "../LingXiaoMsgProxy";
import { Seat } from "../palace";
import { THRONE_PACK_SWITCH, THRONE_PACKS, THRONE_TOKEN } from "./rules";

/** The pack that sells what a challenge to the emperor takes, while it is shown. */
export function thronePack(): GiftPackTemp | undefined {
  const [pack] = IndulgenceGiftCate.instance.getMasTypeTempByMas(THRONE_PACKS);
  return pack && isGPackCanShowByTemp(pack, false) && isopen(THRONE_PACK_SWITCH, false) ? pack : undefined;
}

/** Asks before it spends a token, and offers the pack to a player without one. */
export function challengeEmperor(isStillWanted: () => boolean = () => true): void {
  const { lx } = App;
  const throne = lx.getMasterInfoByType(Seat.Emperor);
  if (lx.masterOpenedByType(Seat.Emperor)) showTip("lxsq26");
  else if (!throne?.uid) showTip("lx7");
  else if (throne.uid === App.playerVo.uid) showTip("lxsq28");
  else if (!lx.masterChallengeByType(Seat.Emperor)) showTip("lx29");
  else {
    const held = App.goods.getCountByTId(THRONE_TOKEN);
    // Holding no token does not stop the alert: the count is shown in the other colour, and
    // confirming leads on to the pack.
    const color = held > 0 ? Color.s4eff28 : Color.sff2d2d;
    Alert.show(Language.getString("lx39", new GoodsInfo(THRONE_TOKEN, 1).name, color, held), {
      confirm: () => {
        // Asked at the moment of confirming, since the page that opened the alert may be gone by
        // then.
        if (isStillWanted()) spendToken();
      },
    });
  }
}

function spendToken(): void {
  // The count may have changed while the alert stood open, so the one shown there is not relied
  // on.
  if (App.goods.getCountByTId(THRONE_TOKEN) > 0) {
    if (App.scene.isCanSwitc()) LingXiaoMsgProxy.sendChallenge(Seat.Emperor);
    return;
  }
  showTip("public015");
  const pack = thronePack();
  if (pack) void App.ui.showPopup("LingxiaoGiftPop", pack);
}
