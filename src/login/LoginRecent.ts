/*
 * Takes the platform's login answer, asks the service for the player's recent servers and leads on
 * from there: a single new server is entered directly, anything else opens the server screen. The
 * request leaves at once, but whatever shows something waits for firstScreen through onceShown.
 * Failures end in stopWith, whose message runs start again from the top.
 */
import { LoadingConst } from "@/core/host/LoadingConst";
import type { LaunchParams, SdkLoginAnswer } from "@/core/host/PlatformSdk";
import { UrlParamKey } from "@/core/host/UrlParamKey";
import { vyr } from "@/core/log/vyr";
import { loadFightManifest } from "@/core/resources/loadMainGroup";
import { Language } from "@/core/text/Language";
import { resources, ticker } from "@/engine";
import { ChangeOpenIdView } from "./ChangeOpenIdView";
import { LoadingAlert } from "./kit/LoadingAlert";
import { channelGroup, LoginGroup } from "./kit/loginArt";
import { LoadingManager } from "./LoadingManager";
import { LoadingFrame } from "./loading/LoadingFrame";
import { SelectServerFrame } from "./servers/SelectServerFrame";
import { askService, BadAnswer } from "./service/askService";
import {
  type AccountAnswer,
  answers,
  isAdmitted,
  LoginCode,
  type RecentAnswer,
  type ServerEntry,
} from "./service/protocol";
import { LoginError, LoginPoint, reportPoint } from "./service/reports";
import { QQMiniShare } from "./share/QQMiniShare";

const SLOW_ANSWER_MS = 5000;
const SERVER_SCREEN_DELAY_MS = 200;

/**
 * The road from the platform's login to the server screen or, for a new player, past it.
 * It never retries by itself: it starts over when the player has answered the message of a failure.
 */
export class LoginRecent {
  private readonly manager = LoadingManager.instance;

  /** @param firstScreen The first question travels while it is made ready, and nothing shows before. */
  constructor(private readonly firstScreen: Promise<void>) {}

  start(): void {
    // Made now, so that it misses none of the host's show events.
    void QQMiniShare.instance;
    this.onceShown(() => {
      LoadingFrame.instance.totalProg = 50;
    });
    if (LoadingConst.DEBUG) this.loginCallBack({ data: vyrPlatSdk.getAllURLParam() });
    else vyrPlatSdk.loginGame(this.loginCallBack, this);
  }

  /** Whoever shows the first screen tells of its failure. */
  private onceShown(goOn: () => unknown): void {
    // The empty handler keeps a failed first screen from surfacing here as an unhandled rejection;
    // goOn is then never called.
    this.firstScreen.then(goOn, () => {});
  }

  private loginCallBack(answer?: SdkLoginAnswer): void {
    if (!answer) return;
    const goOn = (answer: SdkLoginAnswer) => this.requestRecentData(answer);
    if (LoadingConst.IS_MINI_GAME && vyrPlatSdk.getUrlParam(UrlParamKey.RE_OPENID)) {
      this.onceShown(() => new ChangeOpenIdView(answer, goOn).show());
    } else {
      goOn(answer);
    }
  }

  private requestRecentData({ data }: SdkLoginAnswer): void {
    try {
      if (!data) throw new Error("The platform gave no launch parameters");
      noteLaunch(data);
      const request = askService(LoadingConst.getRecentUrl(data), answers.recent);
      // Both outcomes become functions to be run later. The answer may arrive while the first
      // screen is still loading, and a request that fails in that time already counts as handled.
      const goOn = this.reportIfSlow(LoginError.RecentServers, request).then(
        (answer) => () => this.__onGetCompleteHandler(answer),
        (error) => () => this.__onGetIOErrorHandler(error),
      );
      this.onceShown(async () => {
        // Runs once per attempt, so a retry after a failure calls it again.
        this.manager.destinations?.prepareMainPart();
        // The inner await yields the function for the outcome, the outer one waits for what it
        // does.
        await (await goOn)();
      });
    } catch (error) {
      vyr.warn(error);
      this.onceShown(() => this.recentFailed(Language.getString("loginBadData")));
    }
  }

  private async __onGetCompleteHandler(answer: RecentAnswer): Promise<void> {
    const [first, ...others] = answer.s ?? [];
    // An empty list is treated like a refusal, with the message for no servers.
    if (answer.c !== LoginCode.Done || !first) return this.recentFailed(this.manager.getMsgPrompt(LoginCode.NoServers));
    // Must be set before startGame, because entryRefusal reads the open id from it and would
    // otherwise refuse.
    this.manager.loginData = answer;
    // One entry marked isnew goes straight in. Two entries, or one without the mark, lead to the
    // server screen.
    await (first.isnew && others.length === 0 ? this.startGame(first) : this.loadServerFrame());
  }

  private __onGetIOErrorHandler(error: unknown): void {
    if (error instanceof BadAnswer) this.recentFailed(Language.getString("loginBadData"));
    else this.recentFailed(Language.getString("loginRecentFailed"), "请求失败");
  }

  private async loadServerFrame(): Promise<void> {
    LoadingFrame.instance.totalProg = 100;
    await this.manager.prepareScreen(LoginGroup.servers);
    ticker.after(SERVER_SCREEN_DELAY_MS, showServerFrame);
  }

  private async startGame(server: ServerEntry): Promise<void> {
    const { manager } = this;
    const refusal = manager.entryRefusal(server);
    if (refusal) return this.stopWith(refusal);
    reportPoint(LoginPoint.DirectEntry);
    manager.gameReport(LoginPoint.DirectEntry);
    // Whoever comes this way has yet to make a role. What fails here is asked for again.
    void Promise.all([resources.loadGroup(channelGroup(LoginGroup.role)), loadFightManifest()]).catch(() => {});

    // requestAccount reports its own failure and resolves to undefined, so a missing answer needs
    // only the message here.
    const answer = await this.reportIfSlow(LoginError.Account, manager.requestAccount(server));
    if (answer) await this.__getUidCompleteHandler(server, answer);
    else this.stopWith(Language.getString("loginAccountFailed"));
  }

  private async __getUidCompleteHandler(server: ServerEntry, answer: AccountAnswer): Promise<void> {
    const { manager } = this;
    // An admitted player goes to the main part and one without a role to role creation; any other
    // code stops with its own message.
    if (isAdmitted(answer)) manager.enterGame(answer);
    else if (answer.c === LoginCode.NoRole) await manager.enterSelectRole(server);
    else this.stopWith(manager.getMsgPrompt(answer.c));
  }

  /** A slow answer is reported, and still waited for. */
  private reportIfSlow<Answer>(code: number, request: Promise<Answer>): Promise<Answer> {
    // What ticker.after returns serves as the finally callback and calls the timer off, so an
    // answer or failure within 5000 ms leaves no report of slowness.
    return request.finally(ticker.after(SLOW_ANSWER_MS, () => this.manager.errReport(code, "超时")));
  }

  private recentFailed(message: string, report?: string): void {
    this.manager.errReport(LoginError.RecentServers, report);
    this.stopWith(message);
  }

  private stopWith(message: string): void {
    // On a retry the first screen is already done, so onceShown goes on without a further wait.
    LoadingAlert.show(message, () => this.start());
  }
}

function noteLaunch(params: LaunchParams): void {
  // An empty platform name falls back to the browser's, and lower case spares later comparisons
  // from minding the spelling.
  LoadingConst.SYS_OS = (vyrPlatSdk.getSysPlatform() || navigator.platform).toLowerCase();
  LoadingConst.SN_OPENID = params.snOpenId || "dev";
  vyr.log(`当前系统:${LoadingConst.SYS_OS}`);
}

function showServerFrame(): void {
  new SelectServerFrame().show();
  LoadingFrame.instance.pause();
}
