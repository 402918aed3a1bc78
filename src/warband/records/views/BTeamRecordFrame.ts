/*
 * Holds the records in a tabbed window of one page and asks the server for their contents as it
 * opens.
 */
import { sceneryName } from "@/widgets/frame/sceneryName";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { BattleTeamMsgProxy } from "../../model/BattleTeamMsgProxy";
import { BandOp } from "../../model/protocol";
import { recordsDot } from "../redPoints";
import { BTeamRecordMainView } from "./BTeamRecordMainView";

/** What has happened in the band, and what it has done. */
export class BTeamRecordFrame extends TabFrame {
  constructor(id: string) {
    super(id, [{ key: 0, label: "band_records", page: () => new BTeamRecordMainView(), redDot: recordsDot }], {
      background: sceneryName("band_camp"),
    });
  }

  protected override initData(): void {
    // News and deeds are separate requests, and the page shows both. Until answers come it shows
    // what `App.bt` already holds.
    BattleTeamMsgProxy.reqBattleTeamInfo(BandOp.Events);
    BattleTeamMsgProxy.reqBattleTeamInfo(BandOp.Deeds);
  }
}
