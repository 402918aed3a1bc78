/*
 * Checks the start of the program: the order of its steps, the record of keys that nobody
 * registered, and the curtain that hides features which load later. The features here are small
 * fakes that write down when they are called, except for the real core feature, which supplies the
 * socket.
 */
import { expect, it } from "vitest";
import { atOnce, Stage } from "@/engine";
import { App } from "../App";
import { DispatcherManager } from "../events/DispatcherManager";
import { GEvent } from "../events/GEvent";
import coreFeature from "../feature";
import { MessageProxy } from "../net/MessageProxy";
import { BaseManager } from "./BaseManager";
import { Curtain } from "./Curtain";
import { defineFeature, installer } from "./defineFeature";
import { Registry } from "./Registry";
import { Slot } from "./Slot";

it("finishes each step for all features before the next, and refuses a second provider of a member", () => {
  const done: string[] = [];
  // Reads the socket while it is being opened, which fails unless the core models already exist.
  class ShopProxy extends MessageProxy {
    protected override addEvent(): void {
      done.push(`proxy sees socket ${App.socket.state}`);
    }
  }
  const lower = defineFeature({
    start: () => done.push("start"),
    installers: [installer("maps", "proxies", (proxies) => done.push(`installed ${proxies.length}`))],
  });
  const upper = defineFeature({
    register: () => done.push("register"),
    proxies: [ShopProxy],
    steps: { layers: () => done.push("layers") },
  });
  // `lower` stands before `upper`, yet its installer receives the proxy of `upper`, since the
  // features' lists are gathered before installers run.
  const manager = new BaseManager([coreFeature, lower, upper]);
  const stage = new Stage();
  manager.initGConfig(stage);
  manager.initSetting(stage);
  expect(done).toEqual(["register", "layers", "proxy sees socket idle", "installed 1", "start"]);
  // A second run would provide `App.socket` again, and the error names that member.
  expect(() => manager.initSetting(stage)).toThrow("App.socket");
});

it("lists the keys that were wanted and never registered", () => {
  const links = new Registry<string, number>("links");
  links.expect(["shop", "arena"]);
  // `get` marks a missing key as wanted, while `find` in the next line leaves no trace. "shop" is
  // expected too, but its registration settles it.
  links.get("guild");
  links.find("optional");
  links.register("shop", 1);
  expect(() => links.register("shop", 2)).toThrow("twice");
  const unresolved = Registry.unresolved().filter(({ registry }) => registry === "links");
  expect(unresolved.map(({ key }) => key)).toEqual(["arena", "guild"]);
});

it("hides what a later feature adds until all of them are ready, except from their own start", () => {
  const dots = new Registry<string, number>("late dots");
  const slot = new Slot<string>("late slot");
  const heard: string[] = [];
  const look = () => [dots.get("mail"), dots.keys().length, slot.get()];
  function* start() {
    dots.register("mail", 1);
    slot.fill("full");
    DispatcherManager.addListener(GEvent.SEND_OVER, () => heard.push("news"));
    // Pauses with everything added but still hidden, so that the test can look from outside.
    yield;
    // Runs inside the feature's own start, which sees its additions before the curtain is lifted.
    expect(look()).toEqual([1, 1, "full"]);
  }

  const steps = Curtain.behind(start());
  steps.next();
  DispatcherManager.dispatch(GEvent.SEND_OVER);
  // From outside there is no entry, no key and no slot value, and the listener has missed the
  // first event.
  expect([look(), heard]).toEqual([[undefined, 0, undefined], []]);
  atOnce(steps);
  // Finishing the steps is not enough; lifting the curtain is what shows the additions to
  // everyone.
  Curtain.lift();
  DispatcherManager.dispatch(GEvent.SEND_OVER);
  expect([look(), heard]).toEqual([[1, 1, "full"], ["news"]]);
});
