import { singleton } from "../utils/singleton";
import type { MessageProxy } from "./MessageProxy";

export type ProxyClass = new () => MessageProxy;

/** Keeps one proxy per class. */
export class MessageProxyManager {
  private readonly proxies = new Map<ProxyClass, MessageProxy>();

  static get instance(): MessageProxyManager {
    return singleton(MessageProxyManager);
  }

  /** Opens the class's proxy only after it is fully constructed, so its handlers may use its fields. */
  open(proxyClass: ProxyClass): MessageProxy {
    const proxy = this.proxies.get(proxyClass) ?? new proxyClass();
    this.proxies.set(proxyClass, proxy);
    proxy.open();
    return proxy;
  }

  close(proxyClass: ProxyClass): void {
    this.proxies.get(proxyClass)?.close();
  }
}
