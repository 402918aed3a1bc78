/*
 * Shows the server screen and leads from it into the game. The chosen server starts as the first
 * of the recent ones and is replaced when the server list reports another. Start checks for a
 * refusal, then the agreement, and then asks for the account on that server. The answer leads to
 * the game, to role creation or to an alert. During role creation this screen is only waiting, and
 * it can be shown again or disposed from there.
 */
import { LoadingConst } from "@/core/host/LoadingConst";
import { PlatformSnKey } from "@/core/host/PlatformSnKey";
import { Language } from "@/core/text/Language";
import type { PartsOf } from "@/engine";
import { LoadingAlert } from "../kit/LoadingAlert";
import { LoadingBaseUI } from "../kit/LoadingBaseUI";
import { loginArt } from "../kit/loginArt";
import { LoadingManager, type WaitingScreen } from "../LoadingManager";
import { isAdmitted, LoginCode, type ServerEntry } from "../service/protocol";
import { LoginPoint, reportPoint } from "../service/reports";
import { ChangeServerFrame } from "./ChangeServerFrame";
import { ChangeServerFrameDS } from "./ChangeServerFrameDS";
import { selectServerSkin } from "./SelectServerFrame.skin";
import { StopServerTipPop } from "./StopServerTipPop";
import { serverMark } from "./serverGroups";

/** The server screen: it offers the server last played on, and asks for the account there. */
export class SelectServerFrame extends LoadingBaseUI<PartsOf<typeof selectServerSkin>> implements WaitingScreen {
  private readonly manager = LoadingManager.instance;
  /**
   * Undefined when there are no recent servers.
   */
  private serverData = this.manager.recentServers[0];
  private enterGameing = false;

  constructor() {
    super(selectServerSkin);
  }

  updateState(covered: boolean): void {
    this.visible = !covered;
  }

  protected override initView(): void {
    const { versionTxt, infoTxt, infoTxt1, infoTxt2 } = this.parts;
    const [first, second] = publishingTexts();
    versionTxt.text = this.versionText();
    infoTxt.visible = !PlatformSnKey.isMorvan();
    infoTxt1.text = Language.getString(first);
    infoTxt2.text = Language.getString(second);
    this.updateServer(this.serverData);
  }

  protected override initEvent(): void {
    const { startGameBtn, changeServerImg, noticeBtn, repairBtn } = this.parts;
    startGameBtn.on("tap", this.__startGameHandler, this);
    changeServerImg.on("tap", this.__changeServerHandler, this);
    noticeBtn.on("tap", __noticeBtnHandler);
    repairBtn.on("tap", __clearCacheHandler);
  }

  private versionText(): string {
    const lines = [Language.getString("VERSION") + vyrPlatSdk.RES_TIMESTAMP];
    if (LoadingConst.IS_MINI_GAME) lines[0] += vyrPlatSdk.getWebVer();
    if (LoadingConst.DEBUG) {
      lines.push(
        `stageWidth:${this.stage?.stageWidth} stageHeight:${this.stage?.stageHeight}`,
        `texture:${LoadingConst.TEXTURE_COMPRESSED}`,
        `ismobile:${LoadingConst.IS_MOBILE}`,
      );
    }
    return lines.join("\n");
  }

  private updateServer(server: ServerEntry | undefined): void {
    // With no server to offer, the skin's tip stays on the plate.
    if (!server) return;
    this.serverData = server;
    this.parts.serverIdTxt.text = server.an;
    this.parts.hotImg.source = loginArt(serverMark(server, this.manager.SERVER_MAX_ID));
  }

  private __changeServerHandler(): void {
    // Both classes take the same callback and differ only in the size of their layout.
    const ServerList = PlatformSnKey.isDastra() ? ChangeServerFrameDS : ChangeServerFrame;
    new ServerList((server) => this.updateServer(server)).show();
  }

  private async __startGameHandler(): Promise<void> {
    const { manager, serverData } = this;
    reportPoint(LoginPoint.StartTapped);
    manager.gameReport(LoginPoint.StartTapped);

    // This comes before the agreement, so a player who cannot enter the server anyway is told so
    // first.
    const refusal = manager.entryRefusal(serverData);
    if (refusal) return LoadingAlert.show(refusal);
    // The start button stays touchable during a request, so it is the flag that turns a second tap
    // away.
    if (!serverData || !this.parts.agreementView.check() || this.enterGameing) return;
    this.setEntering(true);
    await this.enter(serverData);
    // Needed even when role creation has opened, since the player may come back to this screen and
    // must find its buttons working.
    this.setEntering(false);
  }

  /** While "uid?" is under way, nothing can be opened that its answer would overtake. */
  private setEntering(entering: boolean): void {
    const { changeServerImg, noticeBtn, repairBtn, ageBtn } = this.parts;
    this.enterGameing = entering;
    for (const part of [changeServerImg, noticeBtn, repairBtn, ageBtn]) part.touchEnabled = !entering;
  }

  private async enter(server: ServerEntry): Promise<void> {
    const { manager } = this;
    const answer = await manager.requestAccount(server);
    if (!answer) return LoadingAlert.show(Language.getString("loginAccountFailed"));
    // The account exists without a role here. This screen passes itself along, so that the back
    // button can bring it up again.
    if (answer.c === LoginCode.NoRole) return manager.enterSelectRole(server, this);
    if (!isAdmitted(answer)) return LoadingAlert.show(manager.getMsgPrompt(answer.c));
    manager.enterGame(answer);
    this.dispose();
  }
}

/** The keys of the two lines that name the channel's publisher. */
function publishingTexts(): [string, string] {
  if (PlatformSnKey.isDastra()) return ["PUBLISHING_INFO_DASTRA_1", "PUBLISHING_INFO_DASTRA_2"];
  return ["PUBLISHING_INFO_TEXT_3", operatorText()];
}

/**
 * The first two checks settle the key by themselves. After them, a channel that passes isMorvan
 * gets TEXT_4 unless it also passes isMorvan_7; that one and all the rest get TEXT_5.
 */
function operatorText(): string {
  if (PlatformSnKey.isMorvan_10()) return "PUBLISHING_INFO_TEXT_6";
  if (PlatformSnKey.isMorvan_12()) return "PUBLISHING_INFO_TEXT_7";
  return PlatformSnKey.isMorvan() && !PlatformSnKey.isMorvan_7() ? "PUBLISHING_INFO_TEXT_4" : "PUBLISHING_INFO_TEXT_5";
}

function __noticeBtnHandler(): void {
  new StopServerTipPop().show();
}

function __clearCacheHandler(): void {
  // The reload waits until the files have been fetched, and happens even if that fails. A refusal
  // does nothing.
  const onClose = (confirmed: boolean) => confirmed && clearCache().finally(() => location.reload());
  LoadingAlert.show(Language.getString("loginRepair"), onClose, LoadingAlert.YES | LoadingAlert.NO);
}

/** A page cannot empty the browser's cache, but it can have each file that it used fetched afresh. */
async function clearCache(): Promise<void> {
  const used = performance.getEntriesByType("resource").map(({ name }) => name);
  // Made absolute, because the browser lists the files it used by their full addresses and a
  // relative one would match none of them.
  const service = new URL(LoadingConst.getServerAdd(), location.href).href;
  // Calls to the service are left out, so that they are not sent a second time.
  const files = used.filter((url) => !url.startsWith(service));
  // The "reload" mode skips the cached copy and stores the new one. Reading the body to its end
  // makes sure that the whole file has come in, and allSettled keeps one failed file from cutting
  // the others short.
  await Promise.allSettled(files.map(async (url) => (await fetch(url, { cache: "reload" })).blob()));
}
