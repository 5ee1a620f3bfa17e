import { useIsFocused } from 'expo-router';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { lateSaves } from '@/core/screen/lateSaves';
import { useNetworkReturn } from '@/core/screen/useNetworkReturn';
import { useAppSelector } from '@/core/store/store';
import { type ServerMessage, type ServiceResult } from '@/services/serviceResult';
import { type LoadableResource, createResource, type Resource } from './resource';

/**
 * Once, or each time that its page shows, since what it tells may have been changed elsewhere. Afresh is for what is
 * changed on the page itself: each visit takes away what the one before has left.
 */
export type When = 'once' | 'at each visit' | 'afresh at each visit';

/** What a page reads of its own. */
export function useResource<Data>(
  read: () => Promise<ServiceResult<Data, ServerMessage>>,
  when: When = 'once',
): Resource<Data> {
  const [resource] = useState(() => createResource(read));
  useLoad(resource, when);
  return resource;
}

/** Asks for a resource on behalf of its page, and again when the network returns while something is missing. */
export function useLoad(resource: LoadableResource<void>, when: When = 'once'): void {
  const isFocused = useIsFocused();
  const isInternetAvailable = useAppSelector(state => state.app.isInternetAvailable);
  /** What is shown can wait for the network. What is missing says so at once: a list may be on the device. */
  const isDue = useRef(true);

  function loadIfDue() {
    const { data, failure, isLoading } = resource.getState();
    const isMissing = failure !== undefined || (data === undefined && !isLoading);
    isDue.current ||= when === 'at each visit' || isMissing;
    if (!isDue.current || (data !== undefined && !isInternetAvailable)) return;
    isDue.current = false;
    void resource.load();
  }
  const onVisit = useEffectEvent(() => {
    if (when === 'afresh at each visit') resource.clear();
    loadIfDue();
  });
  useEffect(() => {
    if (isFocused) onVisit();
  }, [isFocused]);

  const onLateSave = useEffectEvent(() => {
    if (isFocused && when === 'at each visit') loadIfDue();
  });
  useEffect(() => lateSaves.subscribe(() => onLateSave()), []);

  useNetworkReturn(() => {
    // What is on its way may have been lost with the connection.
    if (resource.getState().isLoading) void resource.requireData();
    else if (isDue.current || resource.getState().failure !== undefined) loadIfDue();
  });
}
