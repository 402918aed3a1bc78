import { GApp } from "@/core/GApp";
import { GuideView } from "@/core/guide/GuideView";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { random, TextInput } from "@/engine";
import { above, act, controlOf, type GuideStep, NoviceRoute, onlyIf, tap, tapClose, viaTab } from "@/guide/route";
import { ChatTab } from "./ChatTab";

const GREETINGS = 3;
/** The automatic tasks rest for as long as a guide waits. */
const PATIENCE_MS = 120_000;
/** Where the frame's report has them. */
const Control = { Send: 2, Input: 3 } as const;

function ifOpenedSoon(): GuideStep {
  const endsAt = GApp.timer + PATIENCE_MS;
  return (reports) => {
    if (reports.of(GuideView.Chat, 1)) return "done";
    return GApp.timer < endsAt ? "wait" : "giveUp";
  };
}

/** Sends a greeting to the world, if the player opens the chat. */
export class NoviceNodeChat extends NoviceRoute {
  protected override readonly screens = [GuideView.Chat];

  protected route(): GuideStep[] {
    const greet = act((reports) => {
      const input = controlOf(reports, GuideView.Chat, 1, Control.Input);
      if (input instanceof TextInput) input.text = Language.getString(`novice16_${random.int(1, GREETINGS)}`);
    });
    return [
      onlyIf(() => SwitchHelps.checkGloChatEnabled(false)),
      ifOpenedSoon(),
      viaTab(GuideView.Chat, ChatTab.World, greet),
      tap(GuideView.Chat, 1, above("novice15"), Control.Send),
      tapClose(GuideView.Chat),
    ];
  }
}
