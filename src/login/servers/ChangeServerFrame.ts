/*
 * Lets the player pick a server from tabs of a hundred. The history tab is filled at once from the
 * manager's recent servers, while the full list is downloaded and then adds the other tabs. A tap
 * on a server hands it to the callback and closes the frame.
 */
import { LoadingConst } from "@/core/host/LoadingConst";
import { ArrayCollection, type PartsOf } from "@/engine";
import { LoadingBaseUI } from "../kit/LoadingBaseUI";
import { LoadingManager } from "../LoadingManager";
import { askService, FORM_HEADERS } from "../service/askService";
import { answers, type ServerEntry } from "../service/protocol";
import { changeServerSkin } from "./ChangeServerFrame.skin";
import { serverGroups, serversIn } from "./serverGroups";

export type OnServerChosen = (server: ServerEntry) => void;

/** The list of all servers of the zone. The player's own show at once, the others when they have arrived. */
export class ChangeServerFrame extends LoadingBaseUI<PartsOf<ReturnType<typeof changeServerSkin>>> {
  private servers: readonly ServerEntry[] = [];

  constructor(
    private readonly onChosen: OnServerChosen,
    skin = changeServerSkin(488, 762),
  ) {
    super(skin);
  }

  protected override initView(): void {
    // A count of 0 yields the history tab alone.
    this.parts.groupList.items = serverGroups(0);
    this.__serverGroupChangeHandler();
  }

  protected override initEvent(): void {
    const { closeBtn, retryBtn, groupList, serverList } = this.parts;
    closeBtn.on("tap", this.dispose, this);
    retryBtn.on("tap", this.initData, this);
    groupList.on("change", this.__serverGroupChangeHandler, this);
    serverList.on("itemTap", this.choose, this);
  }

  protected override initData(): void {
    this.parts.errorGroup.visible = false;
    const url = LoadingConst.getAllServerListUrl(LoadingManager.instance.openId, LoadingConst.ZONE_KEY);
    // A failed download becomes an empty list, so that failure and an empty answer both end in the
    // retry row.
    void askService(url, answers.list, FORM_HEADERS)
      .catch(() => [])
      .then((servers) => this.__onGetCompleteHandler(servers));
  }

  private __onGetCompleteHandler(servers: readonly ServerEntry[]): void {
    // The frame may have been closed while the list was on its way.
    if (this.disposed) return;
    this.servers = servers;
    // With 250 servers the tabs are history, 201-300, 101-200 and 1-100.
    this.parts.groupList.items = serverGroups(servers.length);
    this.parts.errorGroup.visible = servers.length === 0;
  }

  private __serverGroupChangeHandler(): void {
    const { groupList, serverList, serverScroller, emptyTxt } = this.parts;
    const group = groupList.selectedItem;
    const servers = group ? serversIn(group, LoadingManager.instance.recentServers, this.servers) : [];
    // A list still gliding from the last tab would otherwise carry its movement over to the new
    // one.
    serverScroller.stopAnimation();
    serverList.dataProvider = new ArrayCollection(servers);
    emptyTxt.visible = servers.length === 0;
  }

  private choose(index: number): void {
    const server = this.parts.serverList.items[index];
    if (server) this.onChosen(server);
    this.dispose();
  }
}
