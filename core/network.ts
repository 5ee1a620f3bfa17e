export { isInternetReachable as isNetworkAvailable } from '@/platform/reachability';
