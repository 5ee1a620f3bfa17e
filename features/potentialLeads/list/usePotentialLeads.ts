import { useFocusEffect, useIsFocused } from 'expo-router';
import { useCallback, useEffect, useState } from 'react';
import { Keyboard } from 'react-native';
import { lateSaves } from '@/core/screen/lateSaves';
import { usePart } from '@/core/screen/screenStore';
import { toast } from '@/core/screen/toast';
import { Config } from '@/core/settings/config';
import { useLeadQuery } from '@/features/leads/query/useLeadQuery';
import { type ChosenMember } from '@/features/leads/reassign/NewOwnerDialog';
import { shownMessage, successText } from '@/services/serviceResult';
import { postPotentialLeadOwnerChange, postPotentialLeadStatusChange } from '@/services/zep/potentialLeads';
import { passes } from '@/widgets/form/passes';
import { submission } from '@/widgets/form/submission';
import { potentialLeadSource } from './potentialLeadSource';

/** Creates the list of potential leads, with the actions that assign a lead to a new owner or mark it as lost. */
export function usePotentialLeads() {
  const query = useLeadQuery(potentialLeadSource);
  const isFocused = useIsFocused();
  const lateSaveCount = usePart(lateSaves, count => count);

  useFocusEffect(
    useCallback(() => {
      Keyboard.dismiss();
      return () => query.startAfresh();
    }, [query]),
  );
  useEffect(() => {
    if (isFocused) void (query.list.read().body ? query.renew() : query.reload());
  }, [isFocused, lateSaveCount, query]);

  /** Assigns the lead to a new owner. Returns whether that has worked. */
  async function onSubmitLeadAllocation(id: string, member: ChosenMember): Promise<boolean> {
    const owner = member?.selectedList[0];
    if (!passes([[!owner, 'potentialLeads.errors.assignTo']]) || !owner) return false;
    const result = await postPotentialLeadOwnerChange({ id, owner_id: owner._id, owner_name: owner.value });
    if (result.error) toast.error(shownMessage(result.message));
    else {
      toast.success(successText(result.message));
      void query.renew();
    }
    return !result.error;
  }

  const [handleOnLeadLostSubmit] = useState(() =>
    submission(async (id: string) => {
      const result = await postPotentialLeadStatusChange({ id, status: Config.LOST_ID });
      if (result.error) return toast.error(result.message);
      await query.renew();
      toast.success(result.message);
    }),
  );

  return { query, onSubmitLeadAllocation, handleOnLeadLostSubmit };
}
