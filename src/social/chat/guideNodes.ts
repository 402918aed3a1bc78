import { GuideView } from "@/core/guide/GuideView";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { random, TextInput } from "@/engine";
import { above, act, controlOf, type GuideStep, NoviceRoute, onlyIf, tap, tapClose, viaTab } from "@/guide/route";
import { ChatTab } from "./ChatTab";

const GREETINGS = 3;
/** Where the frame's report has them. */
const Control = { Send: 2, Input: 3 } as const;

/** Sends a greeting to the world, once the player has opened the chat. */
export class NoviceNodeChat extends NoviceRoute {
  protected override readonly screens = [GuideView.Chat];

  protected route(): GuideStep[] {
    const greet = act((reports) => {
      const input = controlOf(reports, GuideView.Chat, 1, Control.Input);
      if (input instanceof TextInput) input.text = Language.getString(`novice16_${random.int(1, GREETINGS)}`);
    });
    return [
      onlyIf(() => SwitchHelps.checkGloChatEnabled(false)),
      viaTab(GuideView.Chat, ChatTab.World, greet),
      tap(GuideView.Chat, 1, above("novice15"), Control.Send),
      tapClose(GuideView.Chat),
    ];
  }
}
