// The launch settings of this page. They can be changed at any time, without a new build. `HttpSerever` is the address of the
// publisher's service, which also names the game servers. A relative address starts at the page.
window.agent = {
  checkConfig: {},
  useThirdSystem: false,
  clientType: 0,
  loginChannelType: 0,
  PtId: '1',
  project: 'local',
  HttpSerever: 'game_api',
  AgentCode: 'local',
  version: '1',
};

// The client asks for its version first. This sends the request early, while the client is still loading.
fetch(
  `${agent.HttpSerever.replace('game_api', 'get_versionInfoApi')}?platform=${agent.AgentCode}&code=0&pt_id=${agent.PtId}`,
)
  .then((answer) => answer.json())
  .then((answer) => {
    window.remoAgent = answer;
  })
  .catch(() => {});
