/*
 * Fills the shared mesh panel with one centred button for the lamp's power. The store supplies the
 * state and carries out the press; the page keeps nothing itself.
 */
import type * as React from "react";
import { StyleSheet, View } from "react-native";
import { BaseMeshDeviceDetail } from "../base/page/device/BaseMeshDeviceDetail";
import { BigButton } from "../base/widget/BigButton";
import { strings } from "./strings";
import type { SingleLampStore } from "./SingleLampStore";

interface Stores {
  bundleModal: { SingleLampStore: SingleLampStore };
}

export class SingleLampDetailPage extends BaseMeshDeviceDetail<Stores, SingleLampStore> {
  override initData(): SingleLampStore {
    return this.props.bundleModal.SingleLampStore;
  }

  override renderMeshChildRenView(): React.ReactNode {
    // The title names what a press will do, not the present state: while isOn is true it reads
    // turnOff.
    const lamp = this.initData();
    return (
      <View style={styles.controls}>
        <BigButton title={lamp.isOn ? strings.turnOff : strings.turnOn} onPressEvent={() => lamp.switchPower()} />
      </View>
    );
  }
}

const styles = StyleSheet.create({ controls: { flex: 1, justifyContent: "center" } });
