import { type ResourceType, resources } from "@/engine";
import { vyr } from "../../log/vyr";
import type { Callback } from "../../utils/CallbackList";

interface Listener<Request> {
  complete(request: Request): void;
  readonly thisObject: unknown;
}

/** One call of `LoaderManager.load`, and afterwards its result. Its owner disposes it to free what was loaded. */
export class LoaderVO<Data = unknown, Args = unknown> {
  /** Absent when the fetch failed or timed out. */
  data?: Data;
  /** The URL that was fetched; set only on the request that a slot took. */
  loadurl?: string;
  /** The earlier request for the same URL, on which this one rides. */
  nextLvo?: LoaderVO;

  constructor(
    readonly url: string,
    private listener: Listener<LoaderVO<Data, Args>> | undefined,
    /** The caller's own value, handed back untouched. */
    readonly args: Args,
    readonly type?: ResourceType,
    /** Whether the build's version is appended to the URL. */
    readonly ver = true,
  ) {}

  get key(): string {
    return this.url;
  }

  calls(complete: Callback, thisObject: unknown): boolean {
    return this.listener?.complete === complete && this.listener.thisObject === thisObject;
  }

  /** Withdraws a callback from this request and those it rides on. */
  clearLink(complete: Callback, thisObject: unknown): void {
    if (this.calls(complete, thisObject)) this.listener = undefined;
    this.nextLvo?.clearLink(complete, thisObject);
  }

  /** Answers the whole chain, oldest request first. */
  completeLink(data: Data | undefined): void {
    this.data = data;
    this.nextLvo?.completeLink(data);
    const { listener } = this;
    this.listener = this.nextLvo = undefined;
    try {
      listener?.complete.call(listener.thisObject, this);
    } catch (error) {
      vyr.warn(error);
    }
  }

  dispose(): void {
    this.listener = this.data = this.nextLvo = undefined;
    resources.release(this.loadurl ?? this.url);
  }
}
