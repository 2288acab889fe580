// The launch settings of this page. For other services put another file in its place: nothing has to be built anew.
window.agent = {
  checkConfig: {},
  useThirdSystem: false,
  clientType: 0,
  loginChannelType: 0,
  PtId: '1',
  project: 'local',
  HttpSerever: `${location.origin}/game_api`,
  AgentCode: 'local',
  version: '1',
};
