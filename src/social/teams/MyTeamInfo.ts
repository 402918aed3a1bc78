import { App } from "@/core/App";
import type { TeamMember } from "./protocol";

/** The player's own team. */
export class MyTeamInfo {
  /** Empty without a team. */
  tid = "";
  type?: number;
  sceneid?: number;
  private members: TeamMember[] = [];
  private captain = 0;

  get ps(): TeamMember[] {
    return this.members;
  }

  /** Without a captain among them, the last one keeps the post. */
  set ps(members: TeamMember[]) {
    this.members = members;
    this.captain = members.find(({ iscap }) => iscap)?.uid ?? this.captain;
  }

  get captainId(): number {
    return this.captain;
  }

  get psnum(): number {
    return this.members.length;
  }

  get isCaptain(): boolean {
    return this.captain === App.playerVo.uid;
  }

  /** How many others of the player's guild are in it. */
  get familynum(): number {
    const { uid, familyid } = App.playerVo;
    return familyid ? this.members.filter((member) => member.uid !== uid && member.familyid === familyid).length : 0;
  }

  reset(): void {
    this.tid = "";
    this.type = undefined;
    this.sceneid = undefined;
    this.captain = 0;
    this.members = [];
  }
}
