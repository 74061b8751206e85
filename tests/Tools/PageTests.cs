/*
 * Walks from README.md along the links between pages, and complains of links that lead nowhere and
 * of pages in five folders that the walk did not reach.
 */
using System.Text.RegularExpressions;

namespace Tests;

public partial class PageTests
{
    /// <summary>Whoever begins at the first page finds all others.</summary>
    [Fact]
    public void Every_page_is_reached_by_links_and_no_link_is_broken()
    {
        string root = AssetBuilder.Builder.Root;
        var seen = new HashSet<string>();
        var open = new Queue<string>([Path.Combine(root, "README.md")]);
        var faults = new List<string>();
        while (open.TryDequeue(out string page))
        {
            // Pages may link in circles or be queued twice; seen lets a page be read only once, so
            // the walk ends.
            if (!seen.Add(page))
                continue;
            foreach (string link in Links().Matches(File.ReadAllText(page)).Select(match => match.Groups[1].Value).Where(link => !link.Contains("://")))
            {
                string target = Path.GetFullPath(Path.Combine(Path.GetDirectoryName(page), link));
                // Only existing pages are walked on; a folder or another file just has to be
                // there.
                if (target.EndsWith(".md", StringComparison.Ordinal) && File.Exists(target))
                    open.Enqueue(target);
                else if (!Path.Exists(target))
                    faults.Add($"{page}: there is no {link}");
            }
        }
        string[] folders = ["docs", "src", "assets", "tools", "tests"];
        faults.AddRange(folders.SelectMany(folder => Directory.EnumerateFiles(Path.Combine(root, folder), "*.md", SearchOption.AllDirectories))
            .Where(page => !page.Contains("node_modules") && !seen.Contains(page)).Select(page => $"{page}: no page leads to it"));
        Complaints.None(faults);
    }

    /// <summary>
    /// Stops at a #, so page.md#part gives page.md, and a bare #part gives no match.
    /// </summary>
    [GeneratedRegex(@"\]\(([^)#]+)")]
    private static partial Regex Links();
}
