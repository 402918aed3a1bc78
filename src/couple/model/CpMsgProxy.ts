/*
 * Takes the server's messages about the marriage into `App.cp` and tells the views. Apart from the
 * divorce notice, which changes no state, each handler stores first and dispatches afterwards, so
 * listeners read the new values. A wedding has no message of its own; it is recognised by
 * comparing the incoming record with the stored one.
 */
import "./coupleEvents";
import { App } from "@/core/App";
import { showNotice } from "@/core/common/notices";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import { Language } from "@/core/text/Language";
import { UIConst } from "@/core/ui/UIConst";
import { escapeMarkup } from "@/engine/text/markup";
import { openWhenBack } from "./openWhenBack";
import { CouplePush, type CoupleRecord, CoupleRequest } from "./protocol";

export class CpMsgProxy extends MessageProxy {
  /** The first push tells of a wedding that is long over. */
  private isFirstInfo = true;

  static sendDivorce(): void {
    App.socket.sendArgs(CoupleRequest.divorce);
  }

  protected override addEvent(): void {
    const { cp } = App;
    this.listen(CouplePush.info, this.__updataCpInfoHandler);
    this.listen(CouplePush.divorced, this.__updataCpdivorceHandler);
    this.listen(CouplePush.doubleRepair, ({ days }) => {
      cp.cpInfo.repairDays = days;
      DispatcherManager.dispatch(GEvent.DOUBLE_REPAIR_INFO);
    });
    this.listen(CouplePush.invitations, (invitations) => {
      cp.inviteInfo = invitations;
      DispatcherManager.dispatch(GEvent.CP_INVITE_UPDATE);
    });
    this.listen(CouplePush.npcStages, (stages) => {
      // Must compare before the old stages are replaced below. With map 5 known and 5 and 6
      // arriving, 6 is new and counts as won.
      const hasWon = Object.keys(stages).some((mapId) => !cp.getCpnpcState(Number(mapId)));
      // `||=` keeps a request to open that is already waiting.
      cp.isOpenCp ||= hasWon && App.common.showsChanges;
      cp.cpNpcStateInfo = stages;
      DispatcherManager.dispatch(GEvent.CP_NPC_STATE);
    });
    this.listen(CouplePush.npc, (marriage) => {
      cp.cpNpcInfo = marriage;
      DispatcherManager.dispatch(GEvent.CP_NPC_STATE);
    });
  }

  private __updataCpInfoHandler(record: CoupleRecord): void {
    const { cpInfo } = App.cp;
    // Has to be worked out before `update` overwrites the old state.
    const isWedding = !this.isFirstInfo && !cpInfo.isMarried && record.isWed > 0;
    this.isFirstInfo = false;
    cpInfo.update(record);
    // Comes before the dispatch, because a visible `CpView` redraws on `CP_CPINFO` and looks at
    // `needShowEff` then.
    if (isWedding) this.starYahuaMc();
    DispatcherManager.dispatch(GEvent.CP_CPINFO);
  }

  /** The newly-weds see each other, whatever they were doing on the wall. Only a fight goes on first. */
  private starYahuaMc(): void {
    App.cp.needShowEff = App.cp.isOpenCp = true;
    App.ui.close(UIConst.NEW_CP_WALL);
    openWhenBack();
  }

  private __updataCpdivorceHandler({ name }: { name: string }): void {
    showNotice(Language.getString("cp_divorced", escapeMarkup(name)));
  }
}
