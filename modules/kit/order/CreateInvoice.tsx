import type * as React from "react";
import { Keyboard, ScrollView, StyleSheet } from "react-native";
import type { OrderInfo } from "../../base/cloud/api/order";
import { BasePage } from "../../base/page/BasePage";
import { createEmptyStore } from "../../base/page/holders";
import { colors } from "../../base/resource/colors";
import { dimens } from "../../base/resource/dimens";
import { strings } from "../../base/resource/strings";
import { PillTabs } from "../../base/widget/button/PillTabs";
import { AboveKeyboard } from "../../base/widget/layout/AboveKeyboard";
import { Pager } from "../../base/widget/layout/Pager";
import { CardText } from "../../base/widget/row/CardText";
import { InputInvoice } from "./InputInvoice";
import { OrderButton } from "./OrderButton";
import type { OrderStores } from "./OrderStore";

const texts = { ...strings.order, submit: "确认提交" };

/** Held in place of the store: a request that the user has left still tells the list what has become of it. */
const FORM_IN_FRONT = createEmptyStore();

/** The request for the invoice of one order. */
export class CreateInvoice extends BasePage<OrderStores, { orderInfo?: Partial<OrderInfo> }> {
  protected override readonly pageTitle = texts.title;
  private readonly store = this.props.OrderStore.CreateInvoiceStore;

  override onOpen(): void {
    this.holdStore(FORM_IN_FRONT, () => {
      this.store.clearData();
      this.store.setOrderInfo(this.props.route.params?.orderInfo ?? {});
    });
  }

  private readonly changeTab = (index: number) => {
    // else the user would go on typing into the form that has left the screen
    Keyboard.dismiss();
    this.store.setSelectedIndex(index);
  };

  private readonly submit = () => {
    Keyboard.dismiss();
    const { navigation, OrderStore } = this.props;
    const { selectedIndex, selectedStore } = this.store;
    const showResult = (how: "replace" | "push") => () => {
      // the user went back, to a list that was loaded before this answer
      if (!navigation.isFocused()) return void OrderStore.OrderListStore.orders.reload();
      // the result page reads the selected form, and the other tab may have been chosen meanwhile
      this.store.setSelectedIndex(selectedIndex);
      navigation[how]("CreateInvoiceResult");
    };
    void selectedStore.submit(showResult("replace"), showResult("push"));
  };

  override renderContent(): React.ReactNode {
    const { invoiceStores, selectedIndex, selectedStore } = this.store;
    return (
      <AboveKeyboard>
        <ScrollView showsVerticalScrollIndicator={false} keyboardShouldPersistTaps="handled">
          <CardText
            hiddenRightRowIcon
            leftTitle={texts.invoicePrice}
            title={`¥ ${selectedStore.orderInfo.comboPrice || 0}`}
            titleStyle={styles.price}
            viewStyle={styles.amount}
          />
          <PillTabs
            isFilled
            titles={[texts.invoicePersonalTab, texts.invoiceCompanyTab]}
            selected={selectedIndex}
            onSelect={this.changeTab}
          />
          <Pager width={dimens.screenWidth} page={selectedIndex}>
            {invoiceStores.map((form, i) => (
              <InputInvoice key={i} store={form} style={styles.form} />
            ))}
          </Pager>
        </ScrollView>
        <OrderButton title={texts.submit} disabled={!selectedStore.checkInputValidate} onPress={this.submit} />
      </AboveKeyboard>
    );
  }
}

const styles = StyleSheet.create({
  amount: { alignSelf: "center", marginTop: dimens.upAndDownSpacing },
  price: { fontSize: dimens.fontSize18, fontWeight: "bold", color: colors.colorFontMain },
  form: { marginTop: dimens.upAndDownSpacing, marginHorizontal: dimens.outEdgeDistance },
});
