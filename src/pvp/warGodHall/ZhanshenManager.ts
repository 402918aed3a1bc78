import { singleton } from "@/core/utils/singleton";
import { HALLS, Hall, type HallRecord, type HallSeat, type HallState, type TimeReward } from "./protocol";
import { isHeld, stepOf } from "./rules";

const noRecord = (): HallRecord => ({ btcd: 0, br: [], item: {}, next: 0 });

/** The halls of the war god (`App.zhanshen`). */
export class ZhanshenManager {
  state: HallState = {
    seats: { [Hall.Own]: [], [Hall.Cross]: [] },
    places: { [Hall.Own]: 0, [Hall.Cross]: 0 },
    records: { [Hall.Own]: noRecord(), [Hall.Cross]: noRecord() },
  };
  timeReward: TimeReward = { ibsthour: 0, ibss: 0, item: {} };

  static get instance(): ZhanshenManager {
    return singleton(ZhanshenManager);
  }

  get myFengshenInfo(): HallRecord {
    return this.state.records[Hall.Cross];
  }

  /** The position of the player's seat among all servers, and its step; nothing without one. */
  getMineGlobalPos(): [] | [position: number, step: number] {
    const position = this.state.places[Hall.Cross];
    return position > 0 ? [position, stepOf(Hall.Cross, position)] : [];
  }

  /** Whether the player holds a seat, or any of his latest fights was for one. */
  get hasSoughtSeat(): boolean {
    const { places, records } = this.state;
    return HALLS.some((hall) => places[hall] > 0 || records[hall].br.some(({ sought }) => sought));
  }

  getIndexChallengeList(position: number, hall: Hall): HallSeat[] {
    return this.state.seats[hall][position - 1] ?? [];
  }

  getIndexPlayerNum(position: number, hall: Hall): number {
    return this.getIndexChallengeList(position, hall).filter(isHeld).length;
  }
}
