/*
 * Gives each kind of host reward pop-up a class of its own and a static show that toggles it. The
 * classes differ only in the id they pass to HostRewardPop. They share one map from class to the
 * instance last shown, through which toggle decides between opening and closing.
 */
import { App } from "@/core/App";
import { HostRewardPop } from "./HostRewardPop";

type PopClass = new () => HostRewardPop;

/**
 * An entry stays after its pop-up has closed, so finding one doesn't mean that it is on screen;
 * toggle asks disposed as well.
 */
const lastShown = new Map<PopClass, HostRewardPop>();

/** Shows the pop-up, or closes it when it shows already. */
function toggle(popClass: PopClass): void {
  // A first call finds nothing and opens, a second finds a live pop-up and disposes of it, and a
  // third finds it disposed and opens a new one that replaces the entry.
  const shown = lastShown.get(popClass);
  if (shown && !shown.disposed) shown.dispose();
  else lastShown.set(popClass, App.ui.popup(null, popClass));
}

export class FocusWelfareFrame extends HostRewardPop {
  static readonly show = (): void => toggle(FocusWelfareFrame);

  constructor() {
    super("FocusWelfareFrame");
  }
}

export class VerifyWelfareFrame extends HostRewardPop {
  static readonly show = (): void => toggle(VerifyWelfareFrame);

  constructor() {
    super("VerifyWelfareFrame");
  }
}

export class QQCollectionFrame extends HostRewardPop {
  static readonly show = (): void => toggle(QQCollectionFrame);

  constructor() {
    super("QQCollectionFrame");
  }
}

export class QQColorSignFrame extends HostRewardPop {
  static readonly show = (): void => toggle(QQColorSignFrame);

  constructor() {
    super("QQColorSignFrame");
  }
}

export class QQSubscribeFrame extends HostRewardPop {
  static readonly show = (): void => toggle(QQSubscribeFrame);

  constructor() {
    super("QQSubscribeFrame");
  }
}

export class VideoAdFrame extends HostRewardPop {
  static readonly show = (): void => toggle(VideoAdFrame);

  constructor() {
    super("VideoAdFrame");
  }
}
