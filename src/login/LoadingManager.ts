import type { Handover } from "@/core/host/Handover";
import { LoadingConst } from "@/core/host/LoadingConst";
import { ErrorReporter } from "@/core/log/ErrorReporter";
import { vyr } from "@/core/log/vyr";
import { Language } from "@/core/text/Language";
import { StringUtil } from "@/core/utils/StringUtil";
import { singleton } from "@/core/utils/singleton";
import { resources, Tween } from "@/engine";
import { getMsgPrompt } from "./getMsgPrompt";
import { LoadingAlert } from "./kit/LoadingAlert";
import { channelGroup, LoginGroup } from "./kit/loginArt";
import { loginSounds } from "./kit/loginSounds";
import { SmallLoading } from "./kit/SmallLoading";
import { BackMode, LoginBackView } from "./LoginBackView";
import { LoadingFrame } from "./loading/LoadingFrame";
import { StepType } from "./loading/LoadingProgress";
import { type OnProgress, PreLoadManager } from "./loading/PreLoadManager";
import { askService } from "./service/askService";
import {
  type AccountAnswer,
  answers,
  type Credentials,
  LoginCode,
  type RecentAnswer,
  type ServerEntry,
  ServerState,
} from "./service/protocol";
import { LoginError } from "./service/reports";

/** A screen that waits beneath role creation. */
export interface WaitingScreen {
  /** Role creation has covered the screen, or has been left for it. */
  updateState(covered: boolean): void;
  /** The role has been created. */
  dispose(): void;
}

export interface MainPart {
  /** Called while the line is free, long before the other. */
  prepareMainPart(): void;
  mainPart(handover: Handover): Promise<void>;
}

/** Where the login part leads. Both need the manager, so it is told of them and imports neither. */
export interface Destinations extends MainPart {
  roleCreation(server: ServerEntry, waiting?: WaitingScreen): void;
}

const STEP_REPORT = "step";
const FADE_OUT_MS = 300;

/** Keeps what the login part learns, and hands it over to the main part. */
export class LoadingManager {
  /** Set once the login part is gone; `LoginManager` answers from then on. */
  static destory = false;

  static get instance(): LoadingManager {
    return singleton(LoadingManager);
  }

  readonly errReport = ErrorReporter.errReport;
  readonly getMsgPrompt = getMsgPrompt;

  destinations: Destinations | undefined;
  loginData: RecentAnswer | undefined;
  serverData: ServerEntry | undefined;
  /** The role was created a moment ago. */
  isNew = false;

  get openId(): string {
    return this.loginData?.openid ?? "";
  }

  /** A name that the service already knows for the player. */
  get name(): string {
    return this.loginData?.name ?? "";
  }

  get recentServers(): readonly ServerEntry[] {
    return this.loginData?.s ?? [];
  }

  get SERVER_MAX_ID(): number {
    return this.loginData?.ct || 1;
  }

  gameReport(step: number): void {
    vyrPlatSdk.gameReport(STEP_REPORT, { step });
  }

  /** Why the player cannot ask for an account on this server, if there is a reason. */
  entryRefusal(server: ServerEntry | undefined): string | undefined {
    if (!server) return Language.getString("loginNoServer");
    if (server.s === ServerState.Closed && !LoadingConst.DEBUG) return getMsgPrompt(LoginCode.ServerClosed);
    return this.openId ? undefined : Language.getString("loginNoOpenId");
  }

  /** Sends "uid?". A request that fails is reported and gives nothing. */
  async requestAccount(server: ServerEntry): Promise<AccountAnswer | undefined> {
    this.serverData = server;
    try {
      return await askService(LoadingConst.getUIDUrl(server.id, this.openId, server.an, server.aid), answers.account);
    } catch {
      this.errReport(LoginError.Account, "获取失败");
      return undefined;
    }
  }

  getNickNameBySex(sex: number): string {
    return StringUtil.randomPack(sex);
  }

  /** Loads a screen's pictures. A failure holds nothing up: the screen asks for each of them again. */
  async prepareScreen(group: string): Promise<void> {
    await resources.loadGroup(channelGroup(group)).catch((error) => vyr.warn(error));
    PreLoadManager.instance.setup();
    void loginSounds.start();
  }

  async enterSelectRole(server: ServerEntry, waiting?: WaitingScreen): Promise<void> {
    await this.prepareScreen(LoginGroup.role);
    LoadingFrame.instance.pause();
    waiting?.updateState(true);
    this.destinations?.roleCreation(server, waiting);
  }

  /** Shows the loading screen until the main part is ready, and then ends the login part. */
  enterGame({ u, k, chatkey, cip, cpt, wacts, newbie }: Credentials): void {
    const { openId, serverData, isNew } = this;
    const account = { uid: u, loginKey: k, chatKey: chatkey, newbie, wacts: wacts || undefined };
    const handover = { ...account, ip: cip, port: cpt, openId, serverData, isNew };
    let tell: OnProgress = () => {};
    let reached = 0;
    const onProgress = (fraction: number) => {
      reached = fraction;
      tell(fraction);
    };
    const run = (progress: OnProgress) => {
      tell = progress;
      tell(reached);
    };

    loginSounds.stop();
    LoginBackView.instance.show(BackMode.Title);
    LoadingFrame.instance.show();
    if (isNew) LoadingFrame.instance.showSkillCard();
    LoadingFrame.instance.load([{ type: StepType.Preload }, { type: StepType.Task, run }], () => this.leave());
    // The game starts at once, though the bar begins with the files that are still on their way.
    this.destinations?.mainPart({ ...handover, onProgress }).catch((error) => this.startFailed(error));
  }

  /** The key may be stale or the code out of date, so the next try begins with a fresh page. */
  private startFailed(error: unknown): void {
    vyr.error(error);
    LoadingAlert.show(Language.getString("loginStartFailed"), () => location.reload());
  }

  private leave(): void {
    LoadingManager.destory = true;
    const root = SmallLoading.instance;
    Tween.get(root)
      .to({ alpha: 0 }, FADE_OUT_MS)
      .call(() => {
        root.dispose();
        for (const group of Object.values(LoginGroup)) resources.releaseGroup(channelGroup(group));
      });
  }
}
