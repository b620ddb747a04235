import { actionBound, autorun, computed, observable, observableRef, runInAction } from "mobx";
import { listOf, recordOf } from "../cloud/answers";
import { refuse } from "../util/Outcome";
import { Loadable } from "./Loadable";
import { createStore, kept, Store } from "./Store";

class Room extends Store {
  @observable accessor name = "客厅";
  @observable accessor ticks = new Set<string>();
  @observable accessor form = { days: [1] };
  @kept @observable accessor sorting = "name";
  @kept openings = 0;
  readonly lamps = new Loadable<string[]>([]);
  queue: number[] = [];
  onDone?: () => void;

  constructor(readonly neighbour?: Room) {
    super();
  }

  @computed get title() {
    return `${this.name}的灯`;
  }

  @actionBound rename(name: string) {
    this.name = name;
  }

  later(work: () => void) {
    this.visit.after(1000, work);
  }
}

class Bedroom extends Room {
  @observableRef accessor beds: readonly string[] = ["大床"];
}

function held<Value>() {
  let answer!: (value: Value) => void;
  const promise = new Promise<Value>((resolve) => (answer = resolve));
  return { read: () => promise, answer };
}

test("a cleared store has its initial values again, every time, but for what it keeps; its neighbour is left alone", async () => {
  const neighbour = createStore(Room);
  const room = createStore(Bedroom, neighbour);
  let ticks = 0;
  autorun(() => (ticks = room.ticks.size));
  neighbour.rename("厨房");
  for (const round of [1, 2]) {
    await room.lamps.load(async () => ["台灯"]);
    room.rename("主卧");
    runInAction(() => {
      room.ticks.add("台灯");
      room.form.days.push(2);
      room.queue.push(1);
      room.openings += 1;
      Object.assign(room, { beds: [], sorting: "room", onDone: () => {} });
    });
    expect(ticks).toBe(1);
    room.clearData();
    const { title, form, queue, beds, onDone, lamps } = room;
    expect([title, ticks, form, queue, beds, onDone]).toEqual(["客厅的灯", 0, { days: [1] }, [], ["大床"], undefined]);
    expect([lamps.value, lamps.isLoading]).toEqual([[], true]);
    expect([room.sorting, room.openings, room.neighbour?.name]).toEqual(["room", round, "厨房"]);
  }
});

test("so has one that was made with `new` and has changed already; its parts and functions stay its own", () => {
  class Hall extends Store {
    @observable accessor coats = ["外套"];
    readonly guests = new Loadable<string[]>([]);
    readonly title = () => `${this.coats.length}件`;
  }
  const hall = new Hall();
  const { coats, guests, title } = hall;
  runInAction(() => coats.push("大衣"));
  guests.set(["客人"]);
  hall.clearData();
  expect([hall.coats === coats, hall.guests === guests, title()]).toEqual([true, true, "1件"]);
  expect(guests.value).toEqual([]);
});

test("a timer of a visit ends with it", () => {
  jest.useFakeTimers();
  const room = createStore(Room);
  const rung: string[] = [];
  room.later(() => rung.push("first"));
  room.clearData();
  room.later(() => rung.push("second"));
  jest.runAllTimers();
  expect(rung).toEqual(["second"]);
});

test.each([
  ["a newer load", (room: Room) => room.lamps.load(async () => ["新"]), ["新"]],
  ["the end of the visit", async (room: Room) => room.clearData(), []],
])("an answer counts for nothing after %s", async (_, overtake, shown) => {
  const room = createStore(Room);
  const old = held<string[]>();
  const outcome = room.lamps.load(old.read);
  await overtake(room);
  old.answer(["旧"]);
  expect([(await outcome).isDropped, room.lamps.value]).toEqual([true, shown]);
});

test("a load that is older than a set value asks again, and its caller hears the new answer", async () => {
  const { lamps } = createStore(Room);
  const [old, fresh] = [held<string[]>(), held<string[]>()];
  const answers = [old.read, fresh.read];
  const outcome = lamps.load(() => answers.shift()!());
  lamps.set(["改名后"]);
  old.answer(["改名前"]);
  for (let turn = 0; turn < 5; turn++) await old.read();
  expect(lamps.value).toEqual(["改名后"]);
  fresh.answer(["改名后", "台灯"]);
  expect([(await outcome).value, lamps.isUnderWay]).toEqual([["改名后", "台灯"], false]);
});

test("a load that was under way during a change begins anew after it", async () => {
  const { lamps } = createStore(Room);
  const old = held<string[]>();
  const answers = [old.read, async () => ["改名后"]];
  const first = lamps.load(() => answers.shift()!());
  await lamps.runChange(async () => {
    old.answer(["改名前"]);
    await first;
    expect(lamps.value).toEqual([]);
  });
  await old.read();
  await old.read();
  expect(lamps.value).toEqual(["改名后"]);
});

test("a load that began during a change doesn't take it back", async () => {
  const { lamps } = createStore(Room);
  const old = held<string[]>();
  const answers = [old.read, async () => ["改名后"]];
  let refresh: Promise<unknown> | undefined;
  await lamps.runChange(async () => {
    refresh = lamps.load(() => answers.shift()!());
    lamps.set(["改名后"]);
  });
  old.answer(["改名前"]);
  await refresh;
  expect(lamps.value).toEqual(["改名后"]);
});

test.each<[string, () => string[], (() => void) | undefined]>([
  ["a refusal", () => refuse({ code: 400 }), undefined],
  ["a list that is a text", () => listOf("灯" as never), undefined],
  ["a record of null", () => recordOf<{ lamps: string[] }>(null).lamps, undefined],
  ["a value that the store can't take", () => ["灯"], () => refuse()],
])("%s is a failed load", async (_, read, onLoaded) => {
  const { lamps } = createStore(Room);
  await lamps.load(async () => read(), { onLoaded });
  expect([lamps.isLoading, lamps.hasFailed, lamps.value]).toEqual([false, true, []]);
});

test("a retry shows the loading state again; a refresh that fails leaves what is shown", async () => {
  const { lamps } = createStore(Room);
  const answers = [undefined, ["台灯"], undefined];
  await lamps.load(async () => answers.shift() ?? refuse());
  const retry = lamps.reload();
  expect(lamps.isLoading).toBe(true);
  await retry;
  await lamps.reload();
  expect([lamps.hasFailed, lamps.value]).toEqual([false, ["台灯"]]);
});
