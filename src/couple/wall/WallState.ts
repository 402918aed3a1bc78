import { App } from "@/core/App";
import type { CrossWallPage, LocalWallPage, WallPost } from "./protocol";
import { CROSS_PAGE } from "./rules";

/** The pages of the two walls that the server sent last. A spoilt one fails before it takes the place of a whole one. */
export class WallState {
  cpWallInfo: readonly WallPost[] = [];
  pageNum = 0;
  pageSize = 0;
  totalPage = 0;
  totalSize = 0;
  /** 1 while the player's own post hangs on the wall. */
  wallstatus = 0;

  cpCrossWallInfo: readonly WallPost[] = [];
  crossPageNum = 0;
  readonly crossPageSize = CROSS_PAGE;
  crossTotalPage = 0;
  crossTotalSize = 0;
  crossState = 0;
  /** The server second from which on the player may cry the post out again. */
  chat = 0;

  courted: Readonly<Record<number, number>> = {};

  /** On either wall, as a person has one post. */
  get hasPost(): boolean {
    return Boolean(this.wallstatus || this.crossState);
  }

  /** Whether that one still thinks about the player's proposal, or has just refused it. */
  hasCourted(uid: number): boolean {
    return (this.courted[uid] ?? 0) > App.clock.serverTime;
  }

  setLocalWall({ data, pageNum, pageSize, totalPage, totalSize, wallstatus }: LocalWallPage): void {
    this.cpWallInfo = data.filter(Boolean);
    Object.assign(this, { pageNum, pageSize, totalPage, totalSize, wallstatus });
  }

  setCrossWall({ data, pageNum, totalPage, totalSize, status, chat }: CrossWallPage): void {
    this.cpCrossWallInfo = data.filter(Boolean);
    this.crossPageNum = pageNum;
    this.crossTotalPage = totalPage;
    this.crossTotalSize = totalSize;
    this.crossState = status;
    this.chat = chat;
  }
}
