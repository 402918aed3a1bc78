import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { formatGoodsList } from "@/core/goods/goodsList";
import { IconManager } from "@/core/resources/IconManager";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { Ease, type PartsOf, Tween } from "@/engine";
import { TipsManager } from "@/widgets/items/TipsManager";
import { builder } from "../builder";
import { bannerSkin } from "./BannerBaseView.skin";
import { type BannerActivity, type BannerContent, type BannerKind, bannerKinds, bannerRecordSlot } from "./bannerKinds";

/** How the featured prize floats. */
const FLOAT = { by: 5, ms: 1100 } as const;

/** The picture that heads an activity or pack page. What it features on top is up to its kind in `bannerKinds`. */
export class BannerBaseView extends BaseUI<PartsOf<typeof bannerSkin>> {
  #type = 0;
  #funnyVo: BannerActivity | undefined;
  #icon: string | undefined;
  #curIndex = 0;
  #kind: BannerKind | undefined;
  #content: BannerContent = {};
  /** The goods text of what it features. */
  #featured = "";

  constructor() {
    super("BannerBaseView", bannerSkin);
  }

  /** The banner id. Without one, the activity's type serves. */
  set type(id: number) {
    this.#type = id;
    this.updateView();
  }

  set funnyVo(activity: BannerActivity | undefined) {
    this.#funnyVo = activity;
    this.updateView();
  }

  /** A picture path, for the kinds that take one. */
  set icon(path: string | undefined) {
    this.#icon = path;
    this.updateView();
  }

  set curIndex(index: number) {
    this.#curIndex = index;
    this.updateView();
  }

  updateView(): void {
    const id = this.#type || this.#funnyVo?.type;
    if (!this.initFinish || !id) return;
    const record = bannerRecordSlot.get()?.(id);
    this.#follow(record && bannerKinds.find(record.maintype));
    const subject = { funnyVo: this.#funnyVo, icon: this.#icon, curIndex: this.#curIndex };
    const content = (record && this.#kind?.describe({ ...subject, record })) ?? {};
    this.parts.bannerImg.icon =
      content.picture || IconManager.getBannerImg(record?.banner || this.#funnyVo?.backbanner || id);
    this.show(content);
  }

  protected override initEvent(): void {
    this.onTap(this, ({ target }) => {
      // The icons of the strip open their own tips.
      if (!this.parts.awardStrip.contains(target)) this.#act();
    });
  }

  protected override initData(): void {
    Tween.get(this.parts.featured, { loop: true })
      .to({ shiftY: -FLOAT.by }, FLOAT.ms, Ease.sineInOut)
      .to({ shiftY: 0 }, FLOAT.ms, Ease.sineInOut);
    this.updateView();
  }

  /** Draws what lies on the picture. */
  protected show(content: BannerContent): void {
    this.#content = content;
    const { rewards = [], progress, status = "", claimed = false, action } = content;
    const { bigAwardGroup, featured, goodsItem, awardStrip, getImg, redImg, proBar, getTimeLab } = this.parts;
    const several = rewards.length > 1;
    bigAwardGroup.visible = rewards.length > 0;
    featured.visible = !several;
    const goods = formatGoodsList(rewards);
    // Many a banner is drawn every second, for its time alone.
    if (goods !== this.#featured) {
      this.#featured = goods;
      goodsItem.data = several ? undefined : GoodsInfo.listOf(rewards)[0];
      awardStrip.goods = several ? rewards : [];
    }
    goodsItem.gray = claimed;
    awardStrip.visible = several;
    getImg.visible = claimed;
    redImg.visible = action !== undefined;
    getTimeLab.set({ richText: status, visible: status !== "" });
    proBar.visible = progress !== undefined;
    // The bar's own label would stop at the maximum.
    if (progress) proBar.set({ ...progress, labelFunction: () => `${progress.value}/${progress.maximum}` });
  }

  #follow(kind: BannerKind | undefined): void {
    if (kind === this.#kind) return;
    for (const event of this.#kind?.events ?? []) this.removeGevent(event, this.updateView);
    this.#kind = kind;
    this.refreshOn(kind?.events ?? [], this.updateView);
  }

  #act(): void {
    if (this.#content.action) this.#content.action();
    else TipsManager.instance.show(this.parts.goodsItem.data);
  }
}

export const bannerView = builder(BannerBaseView);
