import * as React from "react";
import { View } from "react-native";
import { PillTabs } from "../../modules/base/widget/button/PillTabs";
import { ModalActionSheet } from "../../modules/mine/account/ModalActionSheet";
import { BleSearchView } from "../../modules/mine/upgrade/BleSearchView";
import { texts } from "../../modules/mine/upgrade/strings";
import { Opened } from "./Opened";
import { Sample } from "./Sample";

export function Account() {
  return (
    <>
      <Sample name="PillTabs" start={0}>
        {({ value, set }) => (
          <View style={{ alignSelf: "stretch" }}>
            <PillTabs titles={texts.tabs} selected={value} onSelect={set} />
            <PillTabs isFilled titles={["个人/非企业单位", "企业单位"]} selected={value} onSelect={set} />
          </View>
        )}
      </Sample>
      <Opened name="ModalActionSheet">
        {({ visible, onSure, onCancel }) => (
          <ModalActionSheet
            visible={visible}
            actions={["相册", "拍照"]}
            actionOnPress={onSure}
            buttonOnPress={onCancel}
            modalMaskOnPress={onCancel}
          />
        )}
      </Opened>
      <Sample name="BleSearchView">
        {({ say }) => <BleSearchView searchTip={texts.searchTips.scanning} onPress={say("onPress")} />}
      </Sample>
    </>
  );
}
