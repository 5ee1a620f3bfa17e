export const DefineTargets = () => null;
