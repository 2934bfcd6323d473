export { writeItemOssLog, writeSectionOssLog } from 'src/Core/OssLog/listReports';
