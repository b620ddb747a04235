/*
 * Shows the account form with its input fields, a modal action sheet and a Bluetooth search view,
 * each inside a sample that reports what the widget calls back. The form is controlled: one object
 * in the sample holds all of its fields, and each change travels from a field through `set` back
 * into the props. The action sheet keeps no such data and only opens and closes through Opened.
 */
import * as React from "react";
import { StyleSheet, View } from "react-native";
import { AccountForm, FormError } from "../../modules/base/widget/input/AccountForm";
import { AreaPhoneInput } from "../../modules/base/widget/input/AreaPhoneInput";
import { PasswordInput } from "../../modules/base/widget/input/PasswordInput";
import { VerficationCode } from "../../modules/base/widget/input/VerficationCode";
import { ModalActionSheet } from "../../modules/mine/account/ModalActionSheet";
import { BleSearchView } from "../../modules/mine/upgrade/BleSearchView";
import { texts } from "../../modules/mine/upgrade/strings";
import { Opened } from "./Opened";
import { Sample } from "./Sample";

/**
 * `set` replaces the whole object, so each handler spreads `value` first; without that, typing a
 * phone number would drop the code, the password and both flags. Each copy starts from the `value`
 * of its own render, so one event should call `set` once. The code request is wrapped in a
 * function to drop its arguments, and the heading reads "onToGetVerificationCode()". In the sheet,
 * the button and the mask share `onCancel`, so both close it with the same report.
 */
export function Account() {
  return (
    <>
      <Sample
        name="AccountForm with its fields"
        start={{ phone: "", code: "", password: "", isShown: false, isAgreed: false }}
      >
        {({ value, set, say }) => (
          <View style={styles.page}>
            <AccountForm
              title="修改密码"
              isAgreed={value.isAgreed}
              onAgree={(isAgreed) => set({ ...value, isAgreed })}
              onRead={say("onRead")}
            >
              <AreaPhoneInput defaultValue={value.phone} onChangeTelPhoneText={(phone) => set({ ...value, phone })} />
              <VerficationCode
                value={value.code}
                disabled={false}
                codeCountDown={0}
                codeChangeTextEvent={(code) => set({ ...value, code })}
                onToGetVerificationCode={() => say("onToGetVerificationCode")()}
              />
              <PasswordInput
                value={value.password}
                ShowPassword={value.isShown}
                codeChangeTextEvent={(password) => set({ ...value, password })}
                onShowPwdPressEvent={() => set({ ...value, isShown: !value.isShown })}
              />
              <FormError text="验证码错误" />
            </AccountForm>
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

/**
 * Sample centres its children, so the form has to stretch itself to get the full width.
 */
const styles = StyleSheet.create({ page: { alignSelf: "stretch", height: 400, backgroundColor: "#fff" } });
