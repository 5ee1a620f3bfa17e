import { useIsFocused } from 'expo-router';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { lateSaves } from '@/core/screen/lateSaves';
import { useNetworkReturn } from '@/core/screen/useNetworkReturn';
import { useAppSelector } from '@/core/store/store';
import { type ServerMessage, type ServiceResult } from '@/services/serviceResult';
import { type LoadableResource, createResource, type Resource } from './resource';

/**
 * When a page loads its data: once, or at each visit, because the data may have been changed elsewhere. "Afresh" also
 * clears the old data first. It is meant for data that is changed on the page itself: unsaved changes of the last visit
 * must not reappear.
 */
export type When = 'once' | 'at each visit' | 'afresh at each visit';

/** Creates and loads a resource that only one page needs. */
export function useResource<Data>(
  read: () => Promise<ServiceResult<Data, ServerMessage>>,
  when: When = 'once',
): Resource<Data> {
  const [resource] = useState(() => createResource(read));
  useLoad(resource, when);
  return resource;
}

/** Loads a resource for its page. When the network returns, loads it again if its data is missing. */
export function useLoad(resource: LoadableResource<void>, when: When = 'once'): void {
  const isFocused = useIsFocused();
  const isInternetAvailable = useAppSelector(state => state.app.isInternetAvailable);
  /**
   * Whether the resource must be loaded. A reload of existing data can wait for the network. Missing data is requested
   * at once, even when offline, because a list may be stored on the device.
   */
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
    // A request that is still running may have been lost with the connection. `requireData` waits for it and repeats it
    // if it has failed.
    if (resource.getState().isLoading) void resource.requireData();
    else if (isDue.current || resource.getState().failure !== undefined) loadIfDue();
  });
}
