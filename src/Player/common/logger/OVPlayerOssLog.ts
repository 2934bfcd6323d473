export { useOVPlayerOssLog, writePlayerAction as default } from 'src/Core/OssLog/playerActionReport';
export * as ProtoPlayer from 'src/Core/protos/reports';
