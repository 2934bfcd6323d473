// The phones' preset knows every form of export but `export * as name from 'module'`: write that one in two steps.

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
