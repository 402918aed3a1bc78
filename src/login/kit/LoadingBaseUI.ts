import { Component, type Skin } from "@/engine";
import { SmallLoading } from "./SmallLoading";

/** A view of the login part. Its hooks run when it is first shown, and never once it is disposed. */
export class LoadingBaseUI<P extends object> extends Component<P> {
  readonly id: string;

  constructor(skin: Skin<P>) {
    super(skin);
    this.id = skin.name;
  }

  /** Puts the view on top of the others. */
  show(): void {
    SmallLoading.instance.addChild(this);
  }

  protected initView(): void {}

  protected initEvent(): void {}

  protected initData(): void {}

  protected override childrenCreated(): void {
    this.initView();
    this.initEvent();
    this.initData();
  }
}
