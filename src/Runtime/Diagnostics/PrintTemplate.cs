using System.Text;

namespace Runtime;

/// <summary>Writes the tree below its object to the log, to see what a template is made of.</summary>
public sealed class PrintTemplate : Component
{
    public void CreateZone()
    {
        var content = new StringBuilder(Object.Name).Append('\n');
        PrintTree(content, Transform, "");
        Journal.Info(content.ToString());
    }

    static void PrintTree(StringBuilder content, Transform node, string prefix)
    {
        for (var i = 0; i < node.ChildCount; i++)
        {
            var (child, isLast) = (node.Children[i], i == node.ChildCount - 1);
            content.Append(prefix).Append(isLast ? "┗━ " : "┣━ ").Append(child.Object.Name).Append('\n');
            PrintTree(content, child, prefix + (isLast ? "    " : "┃  "));
        }
    }
}
