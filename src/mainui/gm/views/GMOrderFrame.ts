/*
 * Lists the server's commands with three entries of the client's own, and acts on the one tapped.
 * The list is asked for once `GmInfo` is found empty, and `GM_UPDATE` redraws the entries when it
 * arrives. A server command opens a pop-up for its values, while the client's entries act
 * directly.
 */
import { App } from "@/core/App";
import { GM_GIVE_GOODS_ID, type GmCommandInfo } from "@/core/common/gmProtocol";
import { GEvent } from "@/core/events/GEvent";
import { GLog } from "@/core/log/GLog";
import { Alert } from "@/core/ui/Alert";
import { UIConst } from "@/core/ui/UIConst";
import { BaseFrame } from "@/core/ui/views/BaseFrame";
import type { PartsOf } from "@/engine";
import { GmMsgProxy } from "../GmMsgProxy";
import { gmOrderFrameSkin } from "./GMOrderFrame.skin";
import { GMOrderGoodsPopUi } from "./GMOrderGoodsPopUi";
import { GMOrderPopUi } from "./GMOrderPopUi";

/**
 * These ids get the pop-up with the goods search; other commands get the plain one.
 */
const GOODS_COMMANDS = [GM_GIVE_GOODS_ID, 10005];
/** An entry of the client's own, which saves the log as a file. */
const LOG_ENTRY: GmCommandInfo = { id: 31415927, name: "保存日志", script: "" };
/** Another, which looks for missing pictures. */
const ART_ENTRY: GmCommandInfo = { id: 31415928, name: "检查素材", script: "" };
/** The last one, which opens the settings. */
const SETTINGS_ENTRY: GmCommandInfo = { id: 31415926, name: "头像", script: "" };

/** The game master's console: a button for each of the server's commands. */
export class GMOrderFrame extends BaseFrame<PartsOf<typeof gmOrderFrameSkin>> {
  constructor(id: string) {
    super(id, gmOrderFrameSkin);
  }

  protected override initEvent(): void {
    const { orderList } = this.parts;
    orderList.on("itemTap", (index) => openEntry(orderList.items[index]));
    this.refreshOn([GEvent.GM_UPDATE], this.showEntries);
  }

  protected override initData(): void {
    if (App.gm.GmInfo.length === 0) GmMsgProxy.sendGmInfo();
    // Shows the client's entries at once, without waiting for the server's answer.
    this.showEntries();
  }

  private showEntries(): void {
    this.parts.orderList.items = [...App.gm.GmInfo, LOG_ENTRY, ART_ENTRY, SETTINGS_ENTRY];
  }
}

function openEntry(entry: GmCommandInfo | undefined): void {
  // The client's entries are told by identity, not by id, so a server command with an equal id
  // still opens its pop-up.
  if (entry === SETTINGS_ENTRY) {
    App.ui.open(UIConst.GAMESET);
  } else if (entry === LOG_ENTRY) {
    GLog.save();
  } else if (entry === ART_ENTRY) {
    void reportMissingArt();
  } else if (entry) {
    App.ui.popup(
      UIConst.GM_ORDER,
      GOODS_COMMANDS.includes(Number(entry.id)) ? GMOrderGoodsPopUi : GMOrderPopUi,
      null,
      entry,
    );
  }
}

async function reportMissingArt(): Promise<void> {
  const missing = await App.performace.checkUpgradeLostResource();
  // With nothing missing the joined text is empty, and the message after `||` takes its place.
  Alert.show(missing.join("\n") || "素材齐全", { buttons: Alert.YES });
}
