/*
 * Shows how an order ended: the new end of the storage and what the plan brings, or an error code
 * with the number of the customer service. It reads the result that Purchase left in the store,
 * and isBought decides both the title and the content, so the two can't disagree.
 */
import * as React from "react";
import { StyleSheet, Text } from "react-native";
import type { NavigationBarProps } from "../../base/widget/layout/NavigationBar";
import { LockPage } from "../core/LockPage";
import { colors } from "../resource";
import { RightView, StatusCard } from "./cards";
import type { DozeZiduCloudStorageSource } from "./DozeZiduCloudStorageStore";
import { isBought } from "./Purchase";
import { strings } from "./strings";

/** What has come of an order. */
export class DozeZiduPayResultPage extends LockPage<{ DozeZiduCloudStorageStore: DozeZiduCloudStorageSource }> {
  /** Taken once: the store may go on to another lock while this page lies below it. */
  private readonly result = this.props.DozeZiduStore.DozeZiduCloudStorageStore.purchase.payResult;

  override navigationOptions(): NavigationBarProps {
    return { title: isBought(this.result) ? strings.payResultSuccessTitle : strings.payResultFailTitle };
  }

  override renderContent(): React.ReactNode {
    const { endTime, errorCode, contactNumber } = this.result;
    if (isBought(this.result))
      return (
        <>
          <StatusCard remark={strings.findInOrderList}>{strings.validStorageStatusTip(endTime)}</StatusCard>
          <RightView />
        </>
      );
    // An empty result also ends here, as it isn't bought. The number is then left blank after its
    // label, where a bare undefined would have been printed.
    return (
      <StatusCard remark={`${strings.contactService}: ${contactNumber ?? ""}`}>
        {`${strings.serviceError}: `}
        <Text style={styles.code}>{errorCode}</Text>
      </StatusCard>
    );
  }
}

const styles = StyleSheet.create({ code: { color: colors.red } });
