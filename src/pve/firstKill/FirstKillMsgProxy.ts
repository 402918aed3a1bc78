/*
 * Carries the first-kill messages between the server and App.kill. Both pushes are mirrored into
 * the manager's records with the FIRST_KILL event, and each boss in the news also gets a line in
 * the top bulletin.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import { Language } from "@/core/text/Language";
import { escapeMarkup } from "@/engine";
import { TopBulletinBar } from "@/mainui/notices/TopBulletinBar";
import { FirstKillPush, FirstKillRequest } from "./protocol";

export class FirstKillMsgProxy extends MessageProxy {
  static sendFirstKill(mapId: number, reward: number): void {
    App.socket.sendArgs(FirstKillRequest.claim, null, mapId, reward);
  }

  protected override addEvent(): void {
    this.mirror(FirstKillPush.rewards, App.kill.info, GEvent.FIRST_KILL);
    this.mirror(FirstKillPush.news, App.kill.borc, GEvent.FIRST_KILL);
    this.listen(FirstKillPush.news, (news) => {
      for (const [mapId, name] of Object.entries(news)) {
        const boss = App.campaign.getCampById(Number(mapId))?.name ?? "";
        // Escaping keeps markup characters in the name from being read as markup.
        TopBulletinBar.instance.add(Language.getString("first_kill_news", escapeMarkup(name), boss));
      }
    });
  }
}
