// Babel plugin for `export * as name from 'module'`, which the phones' preset does not support. Replaces it
// with an import and an export.

module.exports = ({ types }) => ({
  name: 'export-namespace',
  visitor: {
    ExportNamedDeclaration(path) {
      const { specifiers, source } = path.node;
      const [first] = specifiers;
      if (!types.isExportNamespaceSpecifier(first)) {
        return;
      }
      const local = path.scope.generateUidIdentifier(first.exported.name);
      path.replaceWithMultiple([
        types.importDeclaration([types.importNamespaceSpecifier(local)], source),
        types.exportNamedDeclaration(null, [types.exportSpecifier(types.cloneNode(local), first.exported)]),
      ]);
    },
  },
});
