import { action, observable, observableRef } from "mobx";
import type { Device } from "./Device";
import type { Home } from "./Home";
import { nameOf } from "./KeyBindings";
import type { DeviceElement } from "./MeshGroups";
import type { Scene } from "./Scene";

/** An element of a device, or a scene with the tags of the rooms that it is meant for. */
export type WidgetSubject = DeviceElement | { scene: Scene; position?: number[] };
export type Widget = WidgetSubject & { id: string };

const keyOf = (subject: WidgetSubject) =>
  "scene" in subject ? subject.scene.id : `${subject.device.iotId} ${subject.elementId}`;

/** A loop of a track light is known only by its switch. */
const hasElement = ({ device, elementId }: DeviceElement) =>
  device.elements.some(({ id }) => id === elementId) || device.properties.has(elementId);

/** What a gateway's touch screen shows first. */
export class FirstScreen {
  /** Whether the cloud can read the widgets back from it. */
  @observable accessor isReadable = true;
  @observableRef private accessor placed: Widget[] = [];

  constructor(private readonly gateway: Device) {}

  /** In their order. What has left the home is gone from the screen too. */
  get widgets(): Widget[] {
    const { scenes, devices } = this.gateway.home;
    return this.placed.filter((widget) =>
      "scene" in widget ? scenes.includes(widget.scene) : devices.includes(widget.device) && hasElement(widget),
    );
  }

  get names(): string[] {
    return this.widgets.map(nameOfWidget);
  }

  /** Behind the others; what is there already stays where it is. */
  @action add(...subjects: WidgetSubject[]): void {
    for (const subject of subjects)
      if (!this.placed.some((widget) => keyOf(widget) === keyOf(subject)))
        this.placed = [...this.placed, { ...subject, id: this.gateway.home.world.newId("widget") }];
  }

  @action remove(ids: string[]): void {
    this.placed = this.placed.filter(({ id }) => !ids.includes(id));
  }

  /** Those that aren't named come last. */
  @action reorder(ids: string[]): void {
    const named = ids.flatMap((id) => this.placed.filter((widget) => widget.id === id));
    this.placed = [...new Set([...named, ...this.placed])];
  }
}

export const nameOfWidget = (subject: WidgetSubject): string =>
  "scene" in subject ? subject.scene.name : nameOf(subject);

const screens = new WeakMap<Device, FirstScreen>();

export function firstScreenOf(gateway: Device): FirstScreen {
  if (!screens.has(gateway)) screens.set(gateway, new FirstScreen(gateway));
  return screens.get(gateway)!;
}

export function furnishFirstScreen(home: Home): void {
  const device = (name: string) => ({ device: home.device(name), elementId: home.device(name).element().id });
  const scene = (name: string) => ({ scene: home.scenes.find((each) => each.name === name)! });
  firstScreenOf(home.device("客厅中控屏")).add(scene("回家"), device("电视灯带"), device("客厅梦幻帘"), scene("观影"));
}
