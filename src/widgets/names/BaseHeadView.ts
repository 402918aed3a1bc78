import { App } from "@/core/App";
import { DecorationType } from "@/core/player/DecorationType";
import { IconManager } from "@/core/resources/IconManager";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { Sex } from "@/core/utils/StringConst";
import type { PartsOf } from "@/engine";
import { builder } from "../builder";
import { EffectData } from "../effects/EffectData";
import { HEAD_SIDE, headSkin } from "./BaseHeadView.skin";
import { type BaseVipView, vipBadge } from "./BaseVipView";

/** The head and the frame that everybody has. */
const PLAIN = 1;
const BADGE = { horizontalCenter: 0, bottom: -6, scaleX: 0.75, scaleY: 0.75 } as const;

/** How the records of ranks, chats and teams describe a player's head. */
export interface HeadRecord {
  uid?: number;
  sex?: number;
  hfrm?: number;
  head?: number;
  vip?: number;
  svip?: number;
}

/** The picture of a player's head, without its frame and at rest. */
export const headPicture = ({ sex, head }: HeadRecord): string =>
  IconManager.getgameIcon(sex || Sex.BOY, head || PLAIN);

/** A player's portrait in its frame, with the VIP badge of those who have one. Without sex and head it is nobody's. */
export class BaseHeadView extends BaseUI<PartsOf<typeof headSkin>> {
  override elastic = false;
  override touchThrough = false;
  override touchChildren = false;
  /** Whose head it is, for the holder's tap handler. */
  uid = 0;
  /** Few of the heads in a list need one. */
  private badge: BaseVipView | undefined;

  constructor() {
    super("BaseHeadView", headSkin);
  }

  /** The length of its side in a layout. */
  set size(side: number) {
    this.scaleX = this.scaleY = side / HEAD_SIDE;
  }

  set player({ uid = 0, sex, hfrm, head, vip, svip }: HeadRecord) {
    this.uid = uid;
    this.setData(sex, hfrm, head, vip, svip);
  }

  setData(sex = 0, frame = 0, head = 0, vip = 0, svip = 0, size?: number): void {
    if (sex || head) this.drawHead(sex || Sex.BOY, head || PLAIN);
    else this.parts.headImg.showPicture(IconManager.getNobodyIcon());
    this.drawFrame(frame || PLAIN);
    if (svip > 0) {
      this.badge ??= this.addChild(vipBadge(BADGE));
      this.badge.setVipGrade(vip, svip);
    }
    this.badge?.set({ visible: svip > 0 });
    if (size) this.size = size;
  }

  private drawHead(sex: number, head: number): void {
    const { headImg } = this.parts;
    if (App.player.isEffectFeature(DecorationType.Head, head)) {
      headImg.showAnimation(EffectData.getEffectFeature(DecorationType.Head, head, sex));
    } else {
      headImg.showPicture(headPicture({ sex, head }));
    }
  }

  private drawFrame(frame: number): void {
    const { frameImg } = this.parts;
    if (App.player.isEffectFeature(DecorationType.HeadFrame, frame)) {
      frameImg.showAnimation(EffectData.getEffectFeature(DecorationType.HeadFrame, frame));
    } else {
      frameImg.showPicture(IconManager.getFrameIcon(frame));
    }
  }
}

export const headView = builder(BaseHeadView);
