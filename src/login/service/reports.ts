import { LoadingConst } from "@/core/host/LoadingConst";

/** The codes of `errReport`. */
export const LoginError = { RecentServers: 2, Account: 3 } as const;

/** The places on the way into the game that the platform counts. */
export const LoginPoint = { DirectEntry: 100, StartTapped: 105, CreateTapped: 106 } as const;

const LOGIN_POINTS = 8;

export function reportPoint(pointnum: number): void {
  vyrPlatSdk.gameReport(LoadingConst.POINT_REPORT, { pointtype: "TASK", pointid: LOGIN_POINTS, pointnum });
}
