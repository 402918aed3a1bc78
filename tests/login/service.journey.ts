/*
 * Calls the login service over HTTP without a page, so no check of the client stands in between.
 * Names and servers must be judged by the service itself.
 */
import { SERVER_COUNT } from "@sandbox/server/login/servers";
import { expect, journey } from "@tests/driver";
import { NameFault } from "@/core/player/roleName";
import { LoginCode } from "@/login/service/protocol";

journey(
  "the login service trusts no client's checks, and makes one role however often it is asked",
  async ({ sandbox }) => {
    const create = async (query: Record<string, string>) => {
      // The caller's fields come last and replace the defaults, so each call spoils just one
      // value.
      const fields = new URLSearchParams({ openId: "ann", id: "1", sex: "1", name: "云小安", ...query });
      return (await fetch(`${sandbox.current.url}/login/name?${fields}`)).json();
    };
    expect(await create({ name: "a b" })).toEqual({ c: NameFault.BadCharacter });
    expect(await create({ name: "我是管理员" })).toEqual({ c: LoginCode.NameForbidden });
    expect(await create({ id: "247" })).toEqual({ c: LoginCode.ServerClosed });
    expect(await create({ id: String(SERVER_COUNT + 1) })).toEqual({ c: LoginCode.NoSuchServer });

    // The second call starts only when the first is done. It gets the same role, but a fresh key.
    const [first, again] = [await create({}), await create({})];
    expect(again).toMatchObject({ c: LoginCode.Done, u: first.u });
    expect(again.k).not.toBe(first.k);
    expect(await sandbox.inWorld((world) => world.accounts.ofOpenId("ann"))).toHaveLength(1);
  },
);
