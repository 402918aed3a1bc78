/*
 * Shows one page of a wall's posts, with buttons to turn pages, to post and, on the cross wall, to
 * cry. The view keeps no posts of its own: requests go out through CpWallMsgProxy, App.cp holds
 * what is known, and the wall's event makes updateView read it again through shown. The same class
 * serves both walls, and the wall given to the constructor decides which fields and which event it
 * uses.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { Language } from "@/core/text/Language";
import { MINUTE_SECONDS } from "@/core/time/units";
import { UIConst } from "@/core/ui/UIConst";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { FILL, group, list, type PartsOf, row, scroller, skin } from "@/engine";
import { clamp } from "@/engine/math";
import { emptyListTip } from "@/widgets/rows/EmptyListTipView";
import {
  caption,
  footer,
  nextButton,
  ONE_LINE,
  page,
  previousButton,
  primaryButton,
  secondaryButton,
  spacing,
  valueText,
} from "@/widgets/theme";
import { CpWallMsgProxy } from "../CpWallMsgProxy";
import { Wall, type WallPost } from "../protocol";
import { WallPostItem } from "./WallPostItem";

const cpWallSkin = skin("CpWallView", () => {
  const aboutTxt = caption({ flex: 1 });
  const postList = list({ renderer: WallPostItem, gap: spacing.sm });
  const tipView = emptyListTip("cp_wall_empty", { visible: false });
  const previousBtn = previousButton();
  const pageTxt = valueText({ ...ONE_LINE, width: 90 });
  const nextBtn = nextButton();
  const cryBtn = secondaryButton("cp_wall_cry");
  const postBtn = primaryButton("cp_wall_post");
  return {
    root: page(
      { gap: spacing.sm },
      row(aboutTxt),
      group({ flex: 1 }, scroller(FILL, postList), tipView),
      row({ gap: spacing.md, justify: "center" }, previousBtn, pageTxt, nextBtn),
      footer(cryBtn, postBtn),
    ),
    parts: { aboutTxt, postList, tipView, previousBtn, pageTxt, nextBtn, cryBtn, postBtn },
  };
});

/**
 * The same four values for either wall, so the rest of the view needn't know which fields of
 * App.cp they come from. A page of 0 stands for a wall whose page isn't known yet.
 */
interface ShownPage {
  posts: readonly WallPost[];
  page: number;
  pages: number;
  size: number;
}

/** One of the two walls on which those who look for a partner say so. */
export class CpWallView extends BaseUI<PartsOf<typeof cpWallSkin>> {
  constructor(private readonly wall: Wall) {
    super("CpWallView", cpWallSkin);
  }

  /** The wall may have changed since the player last looked. */
  pageShown(): void {
    // Asks again for the page already shown, so a player on page 3 stays there; a page of 0
    // becomes 1.
    CpWallMsgProxy.sendPage(this.wall, this.shown.page || 1);
  }

  protected override initEvent(): void {
    const { previousBtn, nextBtn, cryBtn, postBtn } = this.parts;
    this.onTap(previousBtn, () => this.turn(-1));
    this.onTap(nextBtn, () => this.turn(1));
    this.onTap(cryBtn, this.cry);
    this.onTap(postBtn, () => void App.ui.showPopupByName("CpReleaseInfoFrame", [this.wall], UIConst.NEW_CP_WALL));
    const event = this.wall === Wall.Local ? GEvent.CP_WALL_UADATAINFO : GEvent.CP_CROSS_WALL_UADATAINFO;
    this.refreshOn([event, GEvent.CP_OWN_POST], this.updateView);
    // A proposal or a reconnection asks for the page anew, rather than just redrawing what App.cp
    // holds.
    this.addGevent(GEvent.CP_PROPOSED, this.pageShown);
    this.addGevent(QVEvent.GAME_RECONNECTION, this.pageShown);
  }

  protected override initData(): void {
    this.updateView();
  }

  private get shown(): ShownPage {
    const { cp } = App;
    return this.wall === Wall.Local
      ? { posts: cp.cpWallInfo, page: cp.pageNum, pages: cp.totalPage, size: cp.totalSize }
      : { posts: cp.cpCrossWallInfo, page: cp.crossPageNum, pages: cp.crossTotalPage, size: cp.crossTotalSize };
  }

  private turn(by: number): void {
    const { page, pages } = this.shown;
    // On page 1 of 4, a step back gives 0, is clamped to 1 and equals the current page, so no
    // request goes out.
    const asked = clamp(page + by, 1, pages);
    if (asked !== page) CpWallMsgProxy.sendPage(this.wall, asked);
  }

  private cry(): void {
    // App.cp.chat is compared as a server second: until it is reached, crying only brings a tip.
    // With 61 seconds left the tip says 2 minutes, as the wait is rounded up.
    const wait = App.cp.chat - App.clock.serverSecond;
    if (wait > 0) showTip("cp_wall_cry_later", Math.ceil(wait / MINUTE_SECONDS));
    else CpWallMsgProxy.sendCry();
  }

  private updateView(): void {
    const { aboutTxt, postList, tipView, pageTxt, previousBtn, nextBtn, cryBtn, postBtn } = this.parts;
    const { posts, page, pages, size } = this.shown;
    const { crossState, hasPost } = App.cp;
    const isKnown = page > 0;
    aboutTxt.text = isKnown ? Language.getString("cp_wall_size", size) : "";
    postList.items = posts;
    tipView.visible = posts.length === 0;
    pageTxt.text = isKnown ? `${page}/${pages}` : "";
    previousBtn.enabled = page > 1;
    nextBtn.enabled = page < pages;
    cryBtn.visible = this.wall === Wall.Cross && crossState > 0;
    // Posting is offered only once the page is known, and not while the player has a post.
    postBtn.visible = isKnown && !hasPost;
  }
}
